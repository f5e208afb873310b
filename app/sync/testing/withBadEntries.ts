import type { HttpResponse } from "@/platform/http/types";
import type { SeededRandom } from "./SeededRandom";

/** Replaces all numbers, and thus the IDs, so that the entry can't be used. */
const withoutNumbers = (entry: unknown) =>
  Object.fromEntries(
    Object.entries(Object(entry)).map(([name, field]) => [
      name,
      typeof field === "number" ? "?" : field,
    ]),
  );

function distort(value: unknown, random: SeededRandom): unknown {
  if (typeof value === "number") return String(value);
  if (typeof value !== "object" || value === null) return value;
  if (!Array.isArray(value))
    return Object.fromEntries(
      Object.entries(value).map(([name, field]) => [name, distort(field, random)]),
    );
  const entries = value.map((entry) => distort(entry, random));
  const bad = random.pick([null, {}, "?", withoutNumbers(value[0])]);
  return entries.toSpliced(random.below(entries.length + 1), 0, bad);
}

/** Adds an invalid entry to each list in a response, and converts numbers to strings. */
export function withBadEntries(response: HttpResponse, random: SeededRandom): HttpResponse {
  // Don't check for a brace instead: encrypted archives can begin with one, too.
  if (!response.headers["content-type"]?.includes("json")) return response;
  const content = JSON.parse(new TextDecoder().decode(response.bytes));
  return { ...response, bytes: Buffer.from(JSON.stringify(distort(content, random))) };
}
