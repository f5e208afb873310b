import { CurrentDatabase } from "@/database/CurrentDatabase";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";
import type { SqlInjector } from "@/database/queries/SQL";
import type { SQLEntityList } from "./SQLEntityList";

/** The items of a list as the learner's choices filter and sort it. */
export async function loadEntities(
  list: SQLEntityList,
  choices: readonly SqlInjector[] = [],
): Promise<Entity[]> {
  for (const choice of choices) list.injectSQL(choice);
  return EntityCreator.getListWithDatabaseData(await CurrentDatabase.getList(list.toSqlString()));
}
