import { ApiErrorBodyConverter, codeOf, filled } from "./ApiErrorBodyConverter";
import { withoutPage } from "./withoutPage";

/** {code, message}: a failed call, or an exception. */
export class ApiErrorConverterWithMessage extends ApiErrorBodyConverter {
  getCode() {
    return codeOf(this.body.code);
  }

  getText() {
    const text = filled(this.body.message);
    return text && withoutPage(text);
  }
}
