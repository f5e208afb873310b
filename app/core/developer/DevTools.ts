/*
 * Keeps developer switches as booleans in the default storage. The named getters and setters all
 * go through `getSettings` and `setSettings`, which agree on the key through `getStorageKey`.
 * Reading depends on developer mode but writing doesn't, so a switch set while the tools are off
 * takes effect once they are on.
 */
import { clock } from "@/platform/clock";
import { APP_CONFIG } from "../config/APP_CONFIG";
import { STORAGE_KEYS } from "../storage/STORAGE_KEYS";
import { StorageFactory } from "../storage/StorageFactory";

export type DevToolsSwitch =
  "signupPrefilledData" | "skipSignupUnnecessaryScreens" | "skipSignupPromotions";

/**
 * Shared by the whole app, and created at the first `getCurrent` in developer mode.
 */
let current: DevTools | undefined;

/** Switches for developers. `getCurrent` returns undefined in builds without developer tools. */
export class DevTools {
  constructor(private readonly isSimulator = false) {}

  static getCurrent(): DevTools | undefined {
    // Checked before the instance, so that even one given to `setCurrent` stays hidden while the
    // tools are off.
    if (!APP_CONFIG.app.devTools) return undefined;
    current ??= new DevTools();
    return current;
  }

  static setCurrent(devTools: DevTools | undefined): void {
    // After undefined, the next `getCurrent` in developer mode creates a new instance.
    current = devTools;
  }

  isEnabled(): boolean {
    return APP_CONFIG.app.devTools;
  }

  /** Whether to skip the intro video of the sign-up, because simulators can't play it. */
  isSimulatorUsing(): boolean {
    return this.isSimulator;
  }

  isSignupPrefilledData(): boolean {
    return this.getSettings("signupPrefilledData");
  }

  isSkipSignupUnnecessaryScreens(): boolean {
    return this.getSettings("skipSignupUnnecessaryScreens");
  }

  isSkipSignupPromotions(): boolean {
    return this.getSettings("skipSignupPromotions");
  }

  setIsSignupPrefilledData(value: boolean): void {
    this.setSettings("signupPrefilledData", value);
  }

  setIsSkipSignupUnnecessaryScreens(value: boolean): void {
    this.setSettings("skipSignupUnnecessaryScreens", value);
  }

  setIsSkipSignupPromotions(value: boolean): void {
    this.setSettings("skipSignupPromotions", value);
  }

  /** Stores the email address of the last sign-in, but never the password. */
  setTemporaryUser(login: string, _password?: string): void {
    StorageFactory.getDefault().setAny(STORAGE_KEYS.TEMPORARY.DEV_TOOLS_TMP_USER, {
      login,
      date: clock.now(),
    });
  }

  getSettings(name: DevToolsSwitch): boolean {
    // The mode is checked at each read, so a value left in the storage has no effect in other
    // builds.
    return this.isEnabled() && StorageFactory.getDefault().getBool(this.getStorageKey(name));
  }

  setSettings(name: DevToolsSwitch, value: boolean): void {
    StorageFactory.getDefault().setBool(this.getStorageKey(name), value);
  }

  getStorageKey(name: DevToolsSwitch): string {
    // For example "QVDT_skipSignupPromotions". Renaming a switch changes its key, so the value
    // stored under the old name is no longer found.
    return `QVDT_${name}`;
  }
}
