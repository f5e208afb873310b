/*
 * Turns the raw text of a block's fields into strings, lists, numbers or fixed choices. The other
 * readers build on text(), so the fallback block serves them too. A bad value is reported and
 * replaced by a usable one, so reading can go on.
 */
import type { Block, Report } from "./source";

/** Reads the fields of a block and reports errors. Fields that are missing come from `fallback`. */
export class Fields {
  constructor(
    private readonly report: Report,
    private readonly own: Block,
    private readonly fallback?: Block,
  ) {}

  text(name: string): string {
    return (this.own.fields.get(name) ?? this.fallback?.fields.get(name))?.text ?? "";
  }

  list(name: string): string[] {
    return this.text(name)
      .split(/[,，、]/)
      .map((item) => item.trim())
      .filter(Boolean);
  }

  number(name: string, otherwise: number): number {
    const text = this.text(name);
    // Number("") is 0, so an empty field has to be caught first.
    if (!text) return otherwise;
    if (Number.isFinite(Number(text))) return Number(text);
    this.refuse(name, `"${name}" must be a number`);
    return otherwise;
  }

  oneOf<Value extends string | number>(name: string, values: readonly Value[]): Value {
    const text = this.text(name);
    const value = values.find((one) => String(one) === text);
    if (value === undefined) this.refuse(name, `"${name}" must be one of: ${values.join(", ")}`);
    return value ?? (values[0] as Value);
  }

  refuse(name: string, message: string) {
    // A field that came from the fallback has no line here, so the block's own line is reported.
    const line = this.own.fields.get(name)?.line ?? this.own.line;
    this.report({ file: this.own.file, line }, message);
  }
}
