/*
 * Looks up how far the learner has got with a single item. The item's type selects the ID column
 * to search, and the newest matching row supplies the numbers. Items without progress, and types
 * that have no column, both give zeros.
 */
import { EntityType } from "@/core/shared/EntityType";
import type { EntityProgress } from "@/core/stores/ProgressStore";
import { CurrentDatabase } from "../CurrentDatabase";
import type { Entity } from "../entities/Entity";
import { SQL } from "../queries/SQL";
import { ALIAS } from "../schema/ALIAS";
import { TABLES } from "../schema/TABLES";
import type { SelectBuilder } from "../sql/SelectBuilder";

const { PROGRESS } = ALIAS;

/**
 * Videos and audios share the content column. A type that isn't listed here is answered without a
 * query.
 */
const COLUMNS: Partial<Record<EntityType, string>> = {
  [EntityType.VIDEO]: PROGRESS.CONTENT_ID,
  [EntityType.AUDIO]: PROGRESS.CONTENT_ID,
  [EntityType.FLASHCARD]: PROGRESS.FLASHCARD_ID,
  [EntityType.PLAYLIST]: PROGRESS.PLAYLIST_ID,
  [EntityType.COURSE]: PROGRESS.COURSE_ID,
};

/**
 * Callers receive this very object, so they must not change it.
 */
const NONE: EntityProgress = { learned: 0, strength: 0 };

class SQLProgressForEntity extends SQL<EntityProgress> {
  constructor(
    private readonly id: number,
    private readonly column: string,
  ) {
    super();
  }

  override getSQL(): SelectBuilder {
    // Sorting by descending ID with a limit of 1 picks the latest of several rows for the item.
    // `IFNULL` turns an empty column into 0.
    return this.createSQL()
      .from(TABLES.PROGRESS, PROGRESS.TABLE)
      .field(`IFNULL(${PROGRESS.LEARNED}, 0)`, "learned")
      .field(`IFNULL(${PROGRESS.STRENGTH}, 0)`, "strength")
      .where(`${this.column} = ?`, this.id)
      .order(PROGRESS.ID, false)
      .limit(1);
  }
}

/** Reads the learner's progress with an item, as of the last sync. */
export class ProgressFetcher {
  constructor(private readonly entity: Entity) {}

  async fetchProgressForEntity(): Promise<EntityProgress> {
    const column = COLUMNS[this.entity.type];
    if (!column) return NONE;
    const query = new SQLProgressForEntity(this.entity.getId(), column);
    return (await CurrentDatabase.getRow(query.toSqlString())) ?? NONE;
  }
}
