import { User } from "@/core/session/User";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { installDatabase } from "@/database/testing/installDatabase";
import { UserSaver } from "@/sync/userData/UserSaver";

/** User data as the server returns it. */
export const ANA = {
  user_id: 7,
  username: "Ana",
  email: "ana@example.com",
  language_level: 4,
  created: 1,
  role_code: "user",
  primary_lang: "es-en",
};

/** Installs a new database and makes the learner the current user. */
export async function signInLearner(userData = ANA): Promise<void> {
  await installDatabase();
  User.setCurrentFromServer(userData);
  await new UserSaver((await DatabaseToolsFactory.getAllTools()).inserter).add(userData);
}
