/*
 * Keeps a copy of three developer switches and turns it into rows that a window can show, plus a
 * fourth row that sets all of them. A change goes from a row's `onChange` to `updateWithKey`,
 * which writes it to the copy and to DevTools and then sends newly built rows to the updater.
 * Without an updater, changes are still stored, but nobody is told.
 */
import type { DevTools, DevToolsSwitch } from "@/core/developer/DevTools";
import type { DevToolsSettingsItemData } from "./DevToolsSettingsItemData";

type Updater = (rows: DevToolsSettingsItemData[]) => void;

const SWITCHES = {
  prefill: {
    name: "signupPrefilledData",
    title: "Prefill signup fields:",
    description:
      "Email and password fields in the end of signup flow will be prefilled with some values.",
  },
  screens: {
    name: "skipSignupUnnecessaryScreens",
    title: "Skip unnecessary screens:",
    description:
      "In the signup flow only main screens will be shown (language, difficulty, email/password form).",
  },
  promotions: {
    name: "skipSignupPromotions",
    title: "Skip promotions screens:",
    description:
      "After some answers, the signup flow shows encourage animations. This option hides them.",
  },
} satisfies Record<string, { name: DevToolsSwitch; title: string; description: string }>;

type Key = keyof typeof SWITCHES;
const KEYS = Object.keys(SWITCHES) as Key[];

/** Provides the rows of the window with the switches that shorten the sign-up. */
export class DevToolsFastSignupController {
  private readonly values: Map<Key, boolean>;
  private updater?: Updater;

  constructor(private readonly devTools: DevTools) {
    // The settings are read only here. If something else changes them later, this controller keeps
    // showing its old values.
    this.values = new Map(KEYS.map((key) => [key, devTools.getSettings(SWITCHES[key].name)]));
  }

  /** `updater` receives the new rows after each change. */
  setUpdater(updater: Updater): this {
    this.updater = updater;
    return this;
  }

  getData(): DevToolsSettingsItemData[] {
    return [
      ...KEYS.map((key) => ({
        title: SWITCHES[key].title,
        description: SWITCHES[key].description,
        enabled: this.values.get(key),
        onChange: (isOn: boolean) => this.updateWithKey(key, isOn),
      })),
      {
        title: "Enable all:",
        enabled: this.areAllSettingsEnabled(),
        // Each call reloads, so the updater runs three times. If all switches were off, this row's
        // `enabled` is false, false and then true in those calls. With `isOn` false, the same loop
        // turns all switches off.
        onChange: (isOn: boolean) => {
          for (const key of KEYS) this.updateWithKey(key, isOn);
        },
      },
    ];
  }

  updateWithKey(key: Key, isOn: boolean): void {
    this.values.set(key, isOn);
    this.devTools.setSettings(SWITCHES[key].name, isOn);
    this.reload();
  }

  reload(): void {
    this.updater?.(this.getData());
  }

  areAllSettingsEnabled(): boolean {
    return KEYS.every((key) => this.values.get(key));
  }
}
