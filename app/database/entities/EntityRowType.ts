import type { FIELDS } from "../schema/FIELDS";

type Label = (typeof FIELDS)[keyof typeof FIELDS];

/** A row for a list of items. Not every query returns all columns. */
export type EntityRowType = { [Key in Label | "DUE"]?: string | number | null };
