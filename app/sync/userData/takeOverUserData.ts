import { User } from "@/core/session/User";
import { unsentSettings } from "@/preferences/unsentSettings";
import type { UserDataResponse } from "../requests/UserDataResponse";
import type { UserSaver } from "./UserSaver";

/**
 * Updates the learner's row, the current user and the settings with the server's data. Unsent
 * settings take precedence.
 */
export async function takeOverUserData(
  response: UserDataResponse,
  userSaver: UserSaver,
  saveSettings: (response: UserDataResponse) => unknown,
): Promise<void> {
  const merged = { ...response.userData, ...unsentSettings() };
  const userData = { ...merged, language_level: merged.language_level || User.getCurrent().level };
  // At each launch, the app reads the learner from this row.
  await userSaver.add(userData);
  User.setCurrentFromServer(userData);
  await saveSettings({ ...response, userData });
}
