import { storedUserId } from "@/core/session/storedUserId";
import { timers } from "@/platform/timers";
import { ApiTokenProvider } from "./ApiTokenProvider";

/**
 * In milliseconds. After this time, the learner's token counts as valid: on a bad network, it takes
 * too long until a token refresh fails.
 */
const LONGEST_WAIT = 5000;

export class AuthorizationChecker {
  /** Whether a learner is signed in. They stay signed in if the server can't be reached. */
  static async isUserAuthorized(): Promise<boolean> {
    const provider = ApiTokenProvider.getInstance();
    const hasAccess = await Promise.race([
      provider.getAccessToken().then(Boolean, () => true),
      timers.wait(LONGEST_WAIT).then(() => true),
    ]);
    return hasAccess && !provider.isRefreshTokenExpired() && storedUserId() !== undefined;
  }
}
