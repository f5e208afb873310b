/*
 * Applies a list of subscription changes to the local flashcard table. Entries with `subscribed`
 * false have their rows removed, and the rest are written under the table's own column names.
 */
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";

export interface Subscription {
  id: number;
  subscribed: boolean;
  last_action_date: number;
  favorite: number;
}

export interface UserFlashcardsAnswer {
  actions?: Subscription[];
}

/** Which sets the learner learns. */
export class UserFlashcardSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  /**
   * Without `actions`, both helpers still run, with empty lists.
   */
  async saveFromServer({ actions = [] }: UserFlashcardsAnswer): Promise<void> {
    const ended = actions.filter(({ subscribed }) => !subscribed);
    await this.removeHelper.removeWithIDs(
      TABLES.USER_FLASHCARD,
      ended.map(({ id }) => id),
    );
    // Insert after the removal: an ID that occurs in both groups then ends up with a row.
    await this.insertHelper.insertWithMap(
      TABLES.USER_FLASHCARD,
      {
        id: "pk",
        subscribed: "is_subscribed",
        last_action_date: "date_subscribe",
        favorite: "is_favorite",
      },
      actions.filter(({ subscribed }) => subscribed),
    );
  }
}
