/*
 * Appends a signature over the path, query, headers and body parameters.
 */
import { ApiConfig } from "../ApiConfig";
import { AbstractApiRequestMiddleware, type ApiParamSet } from "./AbstractApiRequestMiddleware";
import { ApiSignatureMaker } from "./ApiSignatureMaker";
import { signedText } from "./signedText";

/** Comes last: it signs what the others added. */
export class ApiSignatureMiddleware extends AbstractApiRequestMiddleware {
  protected getParamsToAppend({ get, headers, post }: ApiParamSet) {
    // Keeps what follows the server URL, without a slash at the end.
    const path = this.baseURL.slice(ApiConfig.getServerURL().length).replace(/\/$/, "");
    // The action is signed as a query parameter and replaces one of that name.
    const query = this.action ? { ...get, action: this.action } : get;
    const text = signedText(path, { get: query, headers, post });
    return { signature: new ApiSignatureMaker().getSignature(text) };
  }
}
