/*
 * Reports a finished sign-in: it identifies the learner for analytics and sends the server a
 * description of the device, including the consent to tracking.
 */
import { inBackground } from "@/api/inBackground";
import { UserAgentManager } from "@/core/config/UserAgentManager";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { network } from "@/platform/network";
import { ATTStatus } from "@/platform/trackingConsent/types";
import { EventSenderFactory } from "@/sync/events/EventSenderFactory";
import { ApiAccessUser } from "@/sync/requests/ApiAccessUser";
import { ATTStatusManager } from "../consent/ATTStatusManager";

/** Collects the device data that the server uses for advertising. */
export class AdvertisementsParamsLoader {
  async load() {
    const agent = new UserAgentManager();
    const consent = new ATTStatusManager();
    // Just AUTHORIZED counts as consent, so a learner who hasn't been asked yet is reported as
    // false. Identifiers that can't be obtained become empty strings.
    return {
      ad_tracking_enabled: (await consent.getStatus()) === ATTStatus.AUTHORIZED,
      app_version: agent.getBuildVersion(),
      appsflyer_id: "",
      device_class: agent.getDeviceClass(),
      device_id: (await agent.getDeviceID()) || "",
      idfa: (await consent.getIDFA()) ?? "",
      ip: await network.ipAddress(),
      os_version: agent.getOSVersion(),
    };
  }
}

/** Sends data for analytics and advertising after a sign-in. */
export class LoginCompletionManager {
  async finishLogin(): Promise<void> {
    // Not awaited, so slow analytics don't hold up the request below. That request is awaited: if
    // it fails, the caller gets the error and the completion isn't logged.
    inBackground(EventSenderFactory.getEventsCollector().identify(), [LogTag.AUTH]);
    await ApiAccessUser.setAdvertisementsParams(await new AdvertisementsParamsLoader().load());
    LogFactory.getOuter().log("Login completed", [LogTag.AUTH]);
  }
}
