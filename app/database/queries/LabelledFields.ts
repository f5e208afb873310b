import type { SelectBuilder } from "../sql/SelectBuilder";
import type { SqlFieldWrapper } from "./SQL";

/** The columns of a record by its labels; rows come back under these labels. */
export abstract class LabelledFields implements SqlFieldWrapper {
  constructor(private readonly expressions: Readonly<Record<string, string>>) {}

  addFields(query: SelectBuilder): SelectBuilder {
    for (const [label, expression] of Object.entries(this.expressions)) {
      query.field(expression, label);
    }
    return query;
  }
}

/** A constant as a column: only texts of our own, never one from outside. */
export const textField = (text: string): string => `'${text}'`;
