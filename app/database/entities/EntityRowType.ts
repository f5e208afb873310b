import type { FIELDS } from "../schema/FIELDS";

type Label = (typeof FIELDS)[keyof typeof FIELDS];

/** A row of a query that feeds a list of items; not every query gives every column. */
export type EntityRowType = { [Key in Label | "DUE"]?: string | number | null };
