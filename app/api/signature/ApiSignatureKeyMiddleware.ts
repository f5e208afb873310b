/*
 * Adds the ID of the current signing key, looked up anew each time parameters are built.
 */
import { AbstractApiRequestMiddleware } from "./AbstractApiRequestMiddleware";
import { ApiSignatureKeysManager } from "./ApiSignatureKeysManager";

export class ApiSignatureKeyMiddleware extends AbstractApiRequestMiddleware {
  protected getParamsToAppend() {
    return { key_id: ApiSignatureKeysManager.getInstance().getKey() };
  }
}
