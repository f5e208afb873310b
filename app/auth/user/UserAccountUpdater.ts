import { User } from "@/core/session/User";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { ApiAccessUser } from "@/sync/requests/ApiAccessUser";
import { UserSaver } from "@/sync/userData/UserSaver";

/** Changes what the account holds about the learner. Failures are for the caller to show. */
export class UserAccountUpdater {
  private readonly userId = User.getCurrent().id;

  /** The server first: a level that it doesn't know would be undone by the next exchange. */
  async updateLevel(level: number): Promise<void> {
    await ApiAccessUser.setUserSettings({ language_level: level });
    const { inserter, updater } = await DatabaseToolsFactory.getAllTools();
    await new UserSaver(inserter).update(this.userId, { language_level: level }, updater);
    User.setLevel(level);
  }
}
