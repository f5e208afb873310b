/*
 * Reads errors whose `error` is the code and, without a description, also the text.
 */
import { ApiErrorBodyConverter, codeOf, filled } from "./ApiErrorBodyConverter";

/** {error, error_description} */
export class ApiErrorConverterWithData extends ApiErrorBodyConverter {
  getCode() {
    return codeOf(this.body.error);
  }

  getText() {
    return filled(this.body.error_description) ?? filled(this.body.error);
  }
}
