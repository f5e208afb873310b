/*
 * Builds the query for the downloaded items, with the columns from `DownloadedSqlFieldWrapper` and
 * no filter by user, type or status.
 */
import { SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import type { SelectBuilder } from "@/database/sql/SelectBuilder";
import { DownloadedSqlFieldWrapper } from "./DownloadedSqlFieldWrapper";

export class SQLAllDownloaded extends SQL {
  override getSQL(): SelectBuilder {
    const query = this.createSQL().from(TABLES.DOWNLOADED, ALIAS.DOWNLOADED.TABLE);
    return new DownloadedSqlFieldWrapper().addFields(query);
  }
}
