import type { ApiRequest } from "../ApiRequest";
import { ErrorManager } from "../ErrorManager";
import { DefaultMessages } from "../errors/DefaultMessages";
import { readFailure } from "../errors/readFailure";
import { ApiSignatureKeysManager } from "./ApiSignatureKeysManager";

const MAXIMUM_REPEATS = 5;

const outdatedApp = () => ErrorManager.createError(DefaultMessages.outdatedApp(), "outdated-app");

/** Answers a refused signature key with the next one, as long as there is one. */
export class ApiErrorOperator {
  private repeatsCount = 0;
  private readonly signatureKeysManager = ApiSignatureKeysManager.getInstance();

  /** The repeated request's answer; throws what it can't mend. */
  async proceed<Answer>(error: unknown, request: ApiRequest<Answer>): Promise<Answer | undefined> {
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
