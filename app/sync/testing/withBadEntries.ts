import type { HttpAnswer } from "@/platform/http/types";
import type { Chance } from "./Chance";

/** Nobody can tell what it is about. */
const withoutNumbers = (entry: unknown) =>
  Object.fromEntries(
    Object.entries(Object(entry)).map(([name, field]) => [
      name,
      typeof field === "number" ? "?" : field,
    ]),
  );

function distort(value: unknown, chance: Chance): unknown {
  if (typeof value === "number") return String(value);
  if (typeof value !== "object" || value === null) return value;
  if (!Array.isArray(value))
    return Object.fromEntries(
      Object.entries(value).map(([name, field]) => [name, distort(field, chance)]),
    );
  const entries = value.map((entry) => distort(entry, chance));
  const bad = chance.pick([null, {}, "?", withoutNumbers(value[0])]);
  return entries.toSpliced(chance.below(entries.length + 1), 0, bad);
}

/** Each list of the answer gets an entry that nobody can read, and numbers come as texts. */
export function withBadEntries(answer: HttpAnswer, chance: Chance): HttpAnswer {
  // Sealed archives begin with any byte, so with a brace, too.
  if (!answer.headers["content-type"]?.includes("json")) return answer;
  const content = JSON.parse(new TextDecoder().decode(answer.bytes));
  return { ...answer, bytes: Buffer.from(JSON.stringify(distort(content, chance))) };
}
