import { StringHelper } from "@/core/helpers/StringHelper";
import { failureJson } from "@/core/logging/failureJson";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { isRecord } from "./errors/isRecord";

/** Converts a value from the server to the type that the app uses. Throws an error if it can't. */
export type Reader<Value> = (value: unknown, name?: string) => Value;
export type Infer<Read> = Read extends Reader<infer Value> ? Value : never;

type Fields = Record<string, Reader<unknown>>;
type ValuesOf<Readers extends Fields> = { [Name in keyof Readers]: Infer<Readers[Name]> };

const LONGEST_LOGGED_ENTRY = 300;

const unreadable = (name: string | undefined, expected: string, value: unknown) =>
  new Error(`${name ?? "The response"} isn't a valid ${expected}: ${failureJson(value)}`);

/** Also accepts booleans and numeric strings, which the server sends for some numbers and flags. */
const number: Reader<number> = (value, name) => {
  if (typeof value === "number") return value;
  const isReadable = typeof value === "string" ? value.trim() !== "" : typeof value !== "object";
  const result = isReadable ? Number(value) : Number.NaN;
  if (!Number.isFinite(result)) throw unreadable(name, "number", value);
  return result;
};

const flag: Reader<boolean> = (value, name) => number(value, name) !== 0;

const text: Reader<string> = (value, name) => {
  if (typeof value === "string") return value;
  if (typeof value !== "number") throw unreadable(name, "text", value);
  return String(value);
};

/** For values that are used as they are, for example in a database column. */
const plain: Reader<string | number | boolean> = (value, name) => {
  if (typeof value === "string" || typeof value === "number" || typeof value === "boolean")
    return value;
  throw unreadable(name, "plain value", value);
};

const optional =
  <Value>(read: Reader<Value>): Reader<Value | undefined> =>
  (value, name) => {
    const isAbsent =
      value === undefined || value === null || (value === "" && (read === number || read === flag));
    return isAbsent ? undefined : read(value, name);
  };

/** Replaces null; a missing value is still an error. */
const nullAs =
  <Value>(replacement: Value, read: Reader<Value>): Reader<Value> =>
  (value, name) =>
    value === null ? replacement : read(value, name);

/** For each reader, the type that most values already have. Such values needn't be converted. */
const USUAL_TYPES = new Map<Reader<unknown>, string>([
  [number, "number"],
  [text, "string"],
  [plain, "string"],
]);

/** Reads an object. Fields that aren't listed are left out. */
function record<Required extends Fields, Optional extends Fields = Record<never, never>>(
  required: Required,
  optionals?: Optional,
): Reader<ValuesOf<Required> & Partial<ValuesOf<Optional>>> {
  // The first sync receives about 100,000 records. To be fast, this looks up the names only once,
  // and doesn't call the readers for values that already have the right type.
  const fields: [string, Reader<unknown>][] = Object.entries({ ...required, ...optionals });
  const names = fields.map(([name]) => name);
  const usualTypes = fields.map(([, read]) => USUAL_TYPES.get(read));
  const readers = [
    ...Object.values(required),
    ...Object.values(optionals ?? {}).map((read) => optional(read)),
  ];
  return (value, name) => {
    if (typeof value !== "object" || value === null) throw unreadable(name, "record", value);
    const result: Record<string, unknown> = {};
    for (let index = 0; index < names.length; index++) {
      const field = names[index] as string;
      const given = (value as Record<string, unknown>)[field];
      result[field] = typeof given === usualTypes[index] ? given : readers[index]?.(given, field);
    }
    return result as ReturnType<ReturnType<typeof record<Required, Optional>>>;
  };
}

/**
 * Reads entries one by one. Invalid entries are left out and reported in the log, so that the rest
 * can still be used.
 */
function readEach<Entry, Result>(entries: readonly Entry[], read: (entry: Entry) => Result) {
  const failures: string[] = [];
  const results: Result[] = [];
  for (const entry of entries) {
    try {
      results.push(read(entry));
    } catch (error) {
      const json = StringHelper.limitedText(failureJson(entry), LONGEST_LOGGED_ENTRY);
      failures.push(`${failureJson(error)} in ${json}`);
    }
  }
  if (failures.length)
    LogFactory.getOuter().error(
      `${failures.length} of ${entries.length} entries from the server are invalid and were skipped, first: ${failures[0]}`,
      [LogTag.API],
    );
  return results;
}

const list =
  <Entry>(read: Reader<Entry>): Reader<Entry[]> =>
  (value, name) => {
    if (!Array.isArray(value)) throw unreadable(name, "list", value);
    return readEach(value, (entry) => read(entry, name));
  };

/** Reads an object with any keys, such as IDs. The server may send an empty list instead. */
const table =
  <Value>(read: Reader<Value>): Reader<Record<string, Value>> =>
  (value, name) => {
    if (!isRecord(value)) throw unreadable(name, "table", value);
    const result: Record<string, Value> = {};
    readEach(Object.keys(value), (key) => {
      result[key] = read(value[key], key);
    });
    return result;
  };

/**
 * Describes the format of a response:
 * ```
 * const readTopics = read.record({ data: read.list(read.record({ id: read.number })) });
 * type Topics = Infer<typeof readTopics>;
 * ```
 */
export const read = { flag, list, nullAs, number, optional, plain, record, table, text };
