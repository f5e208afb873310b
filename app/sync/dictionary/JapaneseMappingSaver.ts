/*
 * Applies downloaded changes to the table of Japanese syllables, deleting rows by ID before it
 * inserts the new ones.
 */
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";

interface ServerMapping {
  id: number;
  hiragana: string;
  katakana: string;
  romaji: string;
}

export interface JapaneseMappingAnswer {
  mapping?: { add: ServerMapping[]; remove?: number[] };
}

export class JapaneseMappingSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  async saveFromServer({ mapping }: JapaneseMappingAnswer): Promise<void> {
    // An empty `mapping` object has no `add` list despite its type, so it must not reach the
    // insert below.
    if (!mapping || Object.keys(mapping).length === 0) return;
    // Deleting first lets an ID in both lists end up with its new row.
    await this.removeHelper.removeWithIDs(TABLES.CHARACTER_MAPPING, mapping.remove ?? []);
    await this.insertHelper.insertWithMap(
      TABLES.CHARACTER_MAPPING,
      { id: "pk", hiragana: "hiragana", katakana: "katakana", romaji: "romaji" },
      mapping.add,
    );
  }
}
