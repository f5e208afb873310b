import { ErrorManager } from "@/api/ErrorManager";
import { StringHelper } from "@/core/helpers/StringHelper";
import { User } from "@/core/session/User";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { _ } from "@/i18n/_";
import type { SqlValue } from "@/platform/sqlite/types";
import { replaceUnsentLevel } from "@/preferences/unsentSettings";
import { ApiAccessUser } from "@/sync/requests/ApiAccessUser";
import { UserSaver } from "@/sync/userData/UserSaver";

export type AccountField = "name" | "email";

/** Names of the fields in "change-user-data" requests. */
const SERVER_NAMES = { name: "username", email: "email" } as const;

/** Changes the learner's name, email address or level. Callers must show errors. */
export class UserAccountUpdater {
  private readonly userId = User.getCurrent().id;

  async updateInfo(text: string, field: AccountField): Promise<void> {
    const value = text.trim();
    if (!value) throw ErrorManager.createError(_("This field can't be empty."));
    if (field === "email" && !StringHelper.getEmailRegex().test(value))
      throw ErrorManager.createError(_("Please check your email address."));
    await ApiAccessUser.changeUserParam(SERVER_NAMES[field], value);
    await this.updateRow({ [field]: value });
    if (field === "name") User.setName(value);
    else User.setEmail(value);
  }

  /**
   * Saves the level only after the server has accepted it: the next sync would undo a rejected
   * level.
   */
  async updateLevel(level: number): Promise<void> {
    replaceUnsentLevel(level);
    await ApiAccessUser.setUserSettings({ language_level: level });
    await this.updateRow({ language_level: level });
    User.setLevel(level);
  }

  private async updateRow(fields: Readonly<Record<string, SqlValue>>): Promise<void> {
    const { inserter, updater } = await DatabaseToolsFactory.getAllTools();
    await new UserSaver(inserter).update(this.userId, fields, updater);
  }
}
