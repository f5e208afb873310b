/*
 * Applies downloaded changes to the table of word texts. `delete` must be present in an answer,
 * while `add` may be missing.
 */
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";

export interface WordItemsAnswer {
  data: { add?: { id: number; word: string }[]; delete: number[] };
}

export class WordItemSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  async saveFromServer({ data }: WordItemsAnswer): Promise<void> {
    // Deleting first lets an ID in both lists end up with its new text.
    await this.removeHelper.removeWithIDs(TABLES.WORD_ITEM, data.delete);
    const columns = { id: "pk", word: "word" };
    await this.insertHelper.insertWithMap(TABLES.WORD_ITEM, columns, data.add ?? []);
  }
}
