/*
 * Takes single parameters out of the untyped fields of a request and gives them a type. An absent
 * parameter leads to the error 400 from `missing`, so callers needn't check for undefined.
 */
import type { Fields } from "./Call";
import { HttpError } from "./responses";

const missing = (name: string, kind: string) =>
  new HttpError(400, "invalid-params", `The parameter "${name}" must be ${kind}.`);

export function textOf(fields: Fields, name: string): string {
  const value = fields[name];
  if (typeof value !== "string") throw missing(name, "a text");
  return value;
}

export function numberOf(fields: Fields, name: string): number {
  const value = fields[name];
  // Query values are text, while a JSON body can hold real numbers: "12" and 12 both give 12. A
  // text such as "abc" becomes NaN, which the next line refuses.
  const number = typeof value === "string" && value !== "" ? Number(value) : value;
  if (typeof number !== "number" || Number.isNaN(number)) throw missing(name, "a number");
  return number;
}

export function choiceOf<Choice extends string>(
  fields: Fields,
  name: string,
  choices: readonly Choice[],
): Choice {
  // Returning the entry found in `choices` gives the result its narrow type without a cast.
  const choice = choices.find((one) => one === fields[name]);
  if (choice === undefined) throw missing(name, `one of ${choices.join(", ")}`);
  return choice;
}

/** Reads a list, which may be sent as JSON text. */
export function listOf<Item = Fields>(fields: Fields, name: string): Item[] {
  const value = fields[name];
  const list = typeof value === "string" && value.startsWith("[") ? JSON.parse(value) : value;
  if (!Array.isArray(list)) throw missing(name, "a list");
  return list;
}
