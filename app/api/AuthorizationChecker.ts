import { storedUserId } from "@/core/session/storedUserId";
import { timers } from "@/platform/timers";
import { ApiTokenProvider } from "./ApiTokenProvider";

/** A start in a bad network can't wait until the call gives up. */
const LONGEST_WAIT = 5000;

export class AuthorizationChecker {
  /** Whether a learner is signed in. Only the server's refusal says no, never a lack of network. */
  static async isUserAuthorized(): Promise<boolean> {
    const provider = ApiTokenProvider.getInstance();
    const hasAccess = await Promise.race([
      provider.getAccessToken().then(Boolean, () => true),
      timers.wait(LONGEST_WAIT).then(() => true),
    ]);
    return hasAccess && !provider.isRefreshTokenExpired() && storedUserId() !== undefined;
  }
}
