import { ApiRequestFactory } from "@/api/ApiRequestFactory";
import { ApiUrlPoint } from "@/api/ApiUrlPoint";
import { ErrorManager } from "@/api/ErrorManager";
import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { LogTag } from "@/core/shared/LogTag";
import { _ } from "@/i18n/_";
import { AuthManager } from "../AuthManager";

interface Response {
  data?: { isValid: boolean; isUsed: boolean };
}

async function ask(email: string): Promise<Response | undefined> {
  try {
    return await new ApiRequestFactory()
      .setUrlPoint(ApiUrlPoint.FREE)
      .createRequest<Response>("check-email-is-valid-and-used")
      .setPostParams({ email })
      .runWithTimeout();
  } catch (error) {
    new ErrorManager(error).log([LogTag.AUTH, LogTag.API]);
    return undefined;
  }
}

export class EmailChecker {
  /** True only if the server confirms that no account has this address. */
  async isUnused(email: string): Promise<boolean> {
    const data = (await ask(email))?.data;
    return data?.isValid === true && !data.isUsed;
  }

  /** Returns an error message if no account can be created with this address. */
  async check(email: string): Promise<string | undefined> {
    // An earlier attempt may have created this account, but failed to sign in: let the learner
    // retry.
    if (AuthManager.getInstance().isNewAccount(email)) return;
    const response = await ask(email);
    if (!response?.data) return DefaultMessages.serverErrorMessage();
    if (!response.data.isValid) return _("It seems this email address is invalid.");
    if (response.data.isUsed)
      return _(
        "It seems this email address is already registered with Qolvera. You may use this email address to log in.",
      );
  }
}
