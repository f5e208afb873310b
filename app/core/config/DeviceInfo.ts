/*
 * Tells phones from tablets and real devices from emulators. The platform is asked at each call,
 * so nothing is cached.
 */
import { deviceFacts } from "@/platform/device";

export enum DeviceType {
  PHONE,
  TABLET,
}

export class DeviceInfo {
  static getInstance(): DeviceInfo {
    return instance;
  }

  static isTablet(): boolean {
    return instance.getType() === DeviceType.TABLET;
  }

  static isEmulator(): boolean {
    return !deviceFacts.isPhysical();
  }

  getType(): DeviceType {
    return deviceFacts.isTablet() ? DeviceType.TABLET : DeviceType.PHONE;
  }
}

/**
 * The static methods read this only when called, after the module has loaded.
 */
const instance = new DeviceInfo();
