import { SettingsFactory } from "./SettingsFactory";

/**
 * Functions that save some of the settings that a learner's devices share. The names are the
 * server's.
 */
const TAKERS = {
  reminders: ({ daily_practice }: { daily_practice: string }) =>
    void SettingsFactory.reminderSettings().setReminderTimeFromServerData(daily_practice),
  /** Codes of the hints that the learner has seen, separated by "|". */
  ios_mobile_help: (codes: string) => SettingsFactory.userTrails().saveTrails(codes),
  use_traditional: (isUsed: boolean | number) =>
    SettingsFactory.displaySettings().setIsUseTraditional(isUsed),
};

export type AccountSettings = {
  [Name in keyof typeof TAKERS]?: Parameters<(typeof TAKERS)[Name]>[0];
};

/** Saves settings from the server. Missing values and null change nothing. */
export function takeOverSettings(settings: AccountSettings): void {
  for (const [name, takeOver] of Object.entries(TAKERS)) {
    const value = settings[name as keyof AccountSettings] ?? undefined;
    if (value !== undefined) takeOver(value as never);
  }
}
