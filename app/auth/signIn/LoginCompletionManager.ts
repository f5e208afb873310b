/*
 * Reports a finished sign-in by identifying the learner for events, sending the advertisement
 * parameters and then logging the completion.
 */
import { inBackground } from "@/api/inBackground";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import type { RudderstackHelper } from "@/sync/events/RudderstackHelper";
import { ApiAccessUser } from "@/sync/requests/ApiAccessUser";
import type { AdvertisementsParamsLoader } from "./AdvertisementsParamsLoader";

/** For sign-ins that don't end in the login progress. */
export class LoginCompletionManager {
  constructor(
    private readonly paramsLoader: AdvertisementsParamsLoader,
    private readonly eventsCollector: RudderstackHelper,
  ) {}

  async finishLogin(): Promise<void> {
    // Not awaited, so the parameters don't wait for the identification.
    inBackground(this.eventsCollector.identify(), [LogTag.AUTH]);
    // If loading or sending fails, `finishLogin` rejects and the completion isn't logged.
    await ApiAccessUser.setAdvertisementsParams(await this.paramsLoader.load());
    LogFactory.getOuter().log("Login completed", [LogTag.AUTH]);
  }
}
