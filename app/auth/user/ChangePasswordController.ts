/*
 * Changes the learner's password and turns the outcome into a message or undefined. The entries
 * pass local checks first, then a refresh token must be present, and only then is the server
 * asked. A refusal isn't final: it is dropped if the new password turns out to work already.
 */
import { ApiTokenProvider } from "@/api/ApiTokenProvider";
import { ErrorManager } from "@/api/ErrorManager";
import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { isRecord } from "@/api/errors/isRecord";
import { inBackground } from "@/api/inBackground";
import { APP_CONFIG } from "@/core/config/APP_CONFIG";
import { LogFactory } from "@/core/logging/LogFactory";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { _ } from "@/i18n/_";
import { ApiAccessUser } from "@/sync/requests/ApiAccessUser";
import { isPasswordOf } from "../login/isPasswordOf";

const TAGS = [LogTag.API, LogTag.SETTINGS];
const SERVER_ISSUES = "We are currently experiencing some server issues, please try again later.";

/**
 * An empty message counts as missing, so that the ?? chains below move on to their next source.
 */
const messageIn = (value: unknown): string | undefined => {
  if (!isRecord(value)) return undefined;
  return typeof value.message === "string" && value.message ? value.message : undefined;
};

/** Checks the input before it is sent. Returns an error message, or undefined. */
function faultOf(current: string, password: string, confirmed: string): string | undefined {
  const { password_length: shortest } = APP_CONFIG.app;
  if (!current.trim()) return "Please check your current password.";
  // Spaces at the ends don't count: with a minimum of 6, " short " has only 5 characters and is
  // refused.
  if (password.trim().length < shortest)
    return _(
      "It seems your password is too short. It should contain at least {0} characters.",
      shortest,
    );
  if (password.trim() !== confirmed.trim()) return "Passwords do not match.";
}

export class ChangePasswordController {
  /** Never throws. Returns an error message for the learner, or undefined after a success. */
  async validateAndChange(
    current: string,
    password: string,
    confirmed: string,
  ): Promise<string | undefined> {
    const fault = faultOf(current, password, confirmed);
    if (fault) return fault;
    // The change request itself carries this token, so nothing can be sent without it.
    const refreshToken = ApiTokenProvider.getInstance().getCurrentRefreshToken();
    if (!refreshToken) {
      new ErrorManager("Refresh token is empty.").log([LogTag.AUTH, LogTag.SETTINGS]);
      return DefaultMessages.serverIssue();
    }
    const refusal = await this.change(current, password, confirmed, refreshToken);
    // A request can be repeated after its response was lost. The repetition is refused because the
    // old password no longer applies, although the change went through. The check runs only after
    // a refusal.
    if (refusal && !(await isPasswordOf(User.getCurrent().email, password))) return refusal;
    // Not awaited: the password has been changed, even if the token refresh fails.
    inBackground(ApiTokenProvider.getInstance().refreshAccessToken(), TAGS);
  }

  private async change(
    ...entries: Parameters<typeof ApiAccessUser.changePassword>
  ): Promise<string | undefined> {
    LogFactory.getOuter().log("Starting change password...", [LogTag.AUTH]);
    try {
      const response = await ApiAccessUser.changePassword(...entries);
      // A request that doesn't throw can still be a refusal. Its text is looked up at the top
      // level, then under data, before the general message is used.
      if (!isRecord(response) || response.status !== "success")
        return (
          messageIn(response) ?? messageIn(isRecord(response) && response.data) ?? SERVER_ISSUES
        );
    } catch (error) {
      new ErrorManager(error).log(TAGS);
      return messageIn(isRecord(error) && error.data) ?? DefaultMessages.serverErrorMessage();
    }
  }
}
