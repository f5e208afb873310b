import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";
import type { SqlInjector } from "@/database/queries/SQL";
import type { SQLEntityList } from "./SQLEntityList";

/** Loads the items of a list with the learner's filters and sort order. */
export async function loadEntities(
  list: SQLEntityList,
  choices: readonly SqlInjector[] = [],
): Promise<Entity[]> {
  for (const choice of choices) list.injectSQL(choice);
  return EntityCreator.getListWithDatabaseData(await CurrentDatabase.getList(list.toSqlString()));
}
