/*
 * Builds the query for points that still have to be sent.
 */
import { SQL } from "@/database/queries/SQL";
import { ALIAS } from "@/database/schema/ALIAS";
import { TABLES } from "@/database/schema/TABLES";
import { GamePointsSqlFieldWrapper } from "./GamePointsSqlFieldWrapper";

export class SQLPointsNotSynced extends SQL {
  override getSQL() {
    // `IS NOT` also finds rows where the column is null, which `!=` would skip.
    const query = this.createSQL()
      .from(TABLES.GAME_POINTS, ALIAS.GAME_POINTS.TABLE)
      .where(`${ALIAS.GAME_POINTS.IS_SYNCED} IS NOT ?`, 1);
    return (this.fieldWrapper ?? new GamePointsSqlFieldWrapper()).addFields(query);
  }
}
