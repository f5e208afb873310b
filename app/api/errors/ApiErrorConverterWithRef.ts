/*
 * Reads code and text independently, so a blank `message` still leaves the code usable.
 */
import { ApiErrorBodyConverter, codeOf, filled } from "./ApiErrorBodyConverter";

/** {ref, code, message} */
export class ApiErrorConverterWithRef extends ApiErrorBodyConverter {
  getCode() {
    return codeOf(this.body.code);
  }

  getText() {
    return filled(this.body.message);
  }
}
