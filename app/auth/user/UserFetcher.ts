import { CurrentDatabase } from "@/database/CurrentDatabase";
import { SQLUserData } from "./SQLUserData";
import type { UserRow } from "./UserSqlFieldWrapper";

export class UserFetcher {
  /** Nothing when this learner has no row in the current language pair's database. */
  loadUser(id: number): Promise<UserRow | undefined> {
    return CurrentDatabase.getRow<UserRow>(new SQLUserData(id).toSqlString());
  }
}
