import { deviceFacts } from "@/platform/device";
import { DeviceType } from "../shared/DeviceType";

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

const instance = new DeviceInfo();
