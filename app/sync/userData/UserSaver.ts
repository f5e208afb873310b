import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseUpdateHelper } from "@/database/writing/DatabaseUpdateHelper";
import type { SqlValue } from "@/platform/sqlite/types";
import type { ApiUserDataType } from "../requests/UserDataResponse";

const COLUMNS = ["pk", "email", "name", "role_code", "language_level"];

/**
 * Saves the learner's own row, which most sync units need. If the row exists, its other columns are
 * kept, such as the dates of the last syncs.
 */
export class UserSaver {
  constructor(private readonly insertHelper: DatabaseInsertHelper) {}

  async add(record: ApiUserDataType): Promise<void> {
    const { user_id, email, username, role_code, language_level, created } = record;
    const row = [user_id, email, username, role_code, language_level, created];
    await this.insertHelper.insertFields(TABLES.USER, [...COLUMNS, "createddate"], [row]);
  }

  /** Adds the learner to a database that may not contain them yet. */
  async addNew(
    id: number,
    email: string,
    name: string,
    roleCode: string,
    level: number,
  ): Promise<void> {
    await this.insertHelper.insertFields(TABLES.USER, COLUMNS, [
      [id, email, name, roleCode, level],
    ]);
  }

  /** Only changes the given columns. */
  async update(
    id: number,
    fields: Readonly<Record<string, SqlValue>>,
    updateHelper: DatabaseUpdateHelper,
  ): Promise<void> {
    await updateHelper.updateTableWithFieldsData(
      TABLES.USER,
      Object.keys(fields),
      Object.values(fields),
      [{ text: "pk = ?", values: [id] }],
    );
  }
}
