import { SettingsFactory } from "./SettingsFactory";

/** What all devices of the learner share, by the server's names: where it goes on this one. */
const TAKERS = {
  reminders: ({ daily_practice }: { daily_practice: string }) =>
    void SettingsFactory.reminderSettings().setReminderTimeFromServerData(daily_practice),
  /** Codes of the hints that they have seen, with bars between. */
  ios_mobile_help: (codes: string) => SettingsFactory.userTrails().saveTrails(codes),
  use_traditional: (isUsed: boolean | number) =>
    SettingsFactory.displaySettings().setIsUseTraditional(isUsed),
};

export type AccountSettings = {
  [Name in keyof typeof TAKERS]?: Parameters<(typeof TAKERS)[Name]>[0];
};

/** From the server. What isn't set may be left out or be null, and changes nothing. */
export function takeOverSettings(settings: AccountSettings): void {
  for (const [name, takeOver] of Object.entries(TAKERS)) {
    const value = settings[name as keyof AccountSettings] ?? undefined;
    if (value !== undefined) takeOver(value as never);
  }
}
