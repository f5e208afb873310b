export class StringHelper {
  /** Puts the values in place of {0}, {1} and so on; a placeholder without a value stays. */
  static format(text: string, ...values: unknown[]): string {
    if (!text.includes("{")) return text;
    return text.replace(/\{(0|[1-9]\d*)\}/g, (placeholder, position) =>
      String(values[position] ?? placeholder),
    );
  }
}
