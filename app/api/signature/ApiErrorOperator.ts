import type { ApiRequest } from "../ApiRequest";
import { ErrorManager } from "../ErrorManager";
import { DefaultMessages } from "../errors/DefaultMessages";
import { readFailure } from "../errors/readFailure";
import { ApiSignatureKeysManager } from "./ApiSignatureKeysManager";

const MAXIMUM_REPEATS = 5;

const outdatedApp = () => ErrorManager.createError(DefaultMessages.outdatedApp(), "outdated-app");

/** If the server rejects a signature key, repeats the request with the next one. */
export class ApiErrorOperator {
  private repeatsCount = 0;
  private readonly signatureKeysManager = ApiSignatureKeysManager.getInstance();

  /** Returns the response to the repeated request. Throws errors that another key can't fix. */
  async proceed<Response>(
    error: unknown,
    request: ApiRequest<Response>,
  ): Promise<Response | undefined> {
    const { code } = readFailure(error);
    if (code === "invalid_signature") throw outdatedApp();
    if (code !== "invalid_key_id") throw error;
    this.signatureKeysManager.markKeyFailed(String(request.postParams.key_id));
    if (this.signatureKeysManager.areAllKeysFailed()) throw outdatedApp();
    this.repeatsCount += 1;
    if (this.repeatsCount > MAXIMUM_REPEATS)
      throw ErrorManager.createError(
        DefaultMessages.serverErrorMessage(),
        "request_limit_exceeded",
      );
    return request.repeat();
  }
}
