import { User } from "@/core/session/User";
import { unsentSettings } from "@/preferences/unsentSettings";
import type { UserDataAnswer } from "../requests/UserDataAnswer";
import type { UserSaver } from "./UserSaver";

/** The learner's row, the current user and the settings follow the server, but for what it hasn't heard of. */
export async function takeOverUserData(
  answer: UserDataAnswer,
  userSaver: UserSaver,
  saveSettings: (answer: UserDataAnswer) => unknown,
): Promise<void> {
  const merged = { ...answer.userData, ...unsentSettings() };
  const userData = { ...merged, language_level: merged.language_level || User.getCurrent().level };
  // A start without a network has only this row.
  await userSaver.add(userData);
  User.setCurrentFromServer(userData);
  await saveSettings({ ...answer, userData });
}
