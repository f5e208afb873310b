/*
 * Builds the texts that tell the server which build and device it is talking to. `getUserAgent`
 * joins the results of the other methods with " / ", and the fallbacks "000" and "N/A" keep its
 * parts in the same positions when a value is unknown.
 */
import { buildFacts } from "@/platform/build";
import { deviceFacts } from "@/platform/device";
import { APP_CONFIG } from "./APP_CONFIG";
import { DeviceInfo } from "./DeviceInfo";

/** Describes the build and the device to the server. */
export class UserAgentManager {
  getUserAgent(): string {
    return [
      `Qolvera android app / v:${this.getBuildVersion()}`,
      `api:${this.getApiVersion()}`,
      this.getOSVersion(),
      `d:${this.getDeviceType()}`,
      `s:${this.getScreenResolution()}`,
    ].join(" / ");
  }

  getBuildVersion(isWithoutDots = false): string {
    const version = buildFacts.version || "000";
    // "2.10.3" becomes "2103".
    return isWithoutDots ? version.replaceAll(".", "") : version;
  }

  getApiVersion(): string {
    return APP_CONFIG.api.revision;
  }

  getOSVersion(): string {
    return deviceFacts.osVersion() || "N/A";
  }

  getDeviceType(): string {
    return DeviceInfo.isTablet() ? "tablet" : "phone";
  }

  getDeviceClass(): string {
    return `Android ${this.getDeviceType()}`;
  }

  getDeviceID(): Promise<string> {
    return deviceFacts.id();
  }

  getInternalBuildNumber(): number {
    return buildFacts.internalBuildNumber ?? 0;
  }

  getScreenResolution(): string {
    // The sizes aren't rounded, and they are read at each call, so the text follows the current
    // window.
    const { width, height } = deviceFacts.windowSize();
    return `${width}x${height}`;
  }
}
