/*
 * Condenses a list of errors into one code, the first record's id, and one text, the outer `error`
 * or all filled messages on separate lines.
 */
import { ApiErrorBodyConverter, codeOf, filled } from "./ApiErrorBodyConverter";
import { isRecord } from "./isRecord";

/** {error, errors: [{id, message}]} */
export class ApiErrorConverterWithErrorsList extends ApiErrorBodyConverter {
  getCode() {
    return codeOf(this.items()[0]?.id);
  }

  getText() {
    const messages = this.items().flatMap(({ message }) => filled(message) ?? []);
    return filled(this.body.error) ?? filled(messages.join("\n"));
  }

  private items() {
    const { errors } = this.body;
    return Array.isArray(errors) ? errors.filter(isRecord) : [];
  }
}
