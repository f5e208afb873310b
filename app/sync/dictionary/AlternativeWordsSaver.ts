/*
 * Applies downloaded changes to the table of alternative words. One answer can both add and remove
 * pairs of a definition and a word, and a missing list counts as empty.
 */
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";

interface AlternativeWord {
  definition_id: number;
  word_id: number;
}

export interface AlternativeWordsAnswer {
  data: { add?: AlternativeWord[]; remove?: AlternativeWord[] };
}

/**
 * Maps the answer's fields to columns. Inserting and removing share it, so a pair is removed by
 * the same two columns that it was stored with.
 */
const COLUMNS = { definition_id: "definition", word_id: "word" };

/** Words that count as an answer beside a definition's own. */
export class AlternativeWordsSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  async saveFromServer({ data: { add = [], remove = [] } }: AlternativeWordsAnswer): Promise<void> {
    // A pair that is there already must not stand there twice.
    await this.remove(add);
    await this.insertHelper.insertWithMap(TABLES.ALTERNATIVE_WORD, COLUMNS, add);
    // Runs last, so a pair in both lists ends up removed.
    await this.remove(remove);
  }

  private remove(pairs: readonly AlternativeWord[]): Promise<void> {
    return this.removeHelper.removeWithMap(TABLES.ALTERNATIVE_WORD, COLUMNS, pairs);
  }
}
