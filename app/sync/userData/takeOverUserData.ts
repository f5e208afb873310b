import { User } from "@/core/session/User";
import { unsentSettings } from "@/preferences/unsentSettings";
import type { UserDataAnswer } from "../requests/UserDataAnswer";
import type { UserSaver } from "./UserSaver";

/**
 * Updates the learner's row, the current user and the settings with the server's data. Unsent
 * settings take precedence.
 */
export async function takeOverUserData(
  answer: UserDataAnswer,
  userSaver: UserSaver,
  saveSettings: (answer: UserDataAnswer) => unknown,
): Promise<void> {
  const merged = { ...answer.userData, ...unsentSettings() };
  const userData = { ...merged, language_level: merged.language_level || User.getCurrent().level };
  // When the app starts offline, it reads the learner from this row.
  await userSaver.add(userData);
  User.setCurrentFromServer(userData);
  await saveSettings({ ...answer, userData });
}
