import { storedUserId } from "@/core/session/storedUserId";
import { timers } from "@/platform/timers";
import { ApiTokenProvider } from "./ApiTokenProvider";

/** In milliseconds. On a bad network, the app can't wait until the token refresh fails. */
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
