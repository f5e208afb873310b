/*
 * Gathers build, device and consent details into one object, which the completion manager sends to
 * the server.
 */
import { UserAgentManager } from "@/core/config/UserAgentManager";
import { network } from "@/platform/network";
import { ATTStatus } from "@/platform/trackingConsent/types";
import { ATTStatusManager } from "../consent/ATTStatusManager";

/** What the server's advertisements know of the device. */
export class AdvertisementsParamsLoader {
  /**
   * The lookups are awaited one after the other, and a rejection in one fails the whole load. A
   * missing `device_id` or `idfa` becomes an empty string.
   */
  async load() {
    const agent = new UserAgentManager();
    const consent = new ATTStatusManager();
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
