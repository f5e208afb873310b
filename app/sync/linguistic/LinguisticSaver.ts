/*
 * Writes the server's lists of grammar names to the database, one table per list.
 * `TABLES_OF_LISTS` drives both the type of the answer and the loop that saves it, so a list added
 * there is also demanded from the server.
 */
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";

const TABLES_OF_LISTS = {
  pos: TABLES.LINGUISTIC_PART_OF_SPEECH,
  persons: TABLES.LINGUISTIC_PERSON,
  styles: TABLES.LINGUISTIC_STYLE,
  tenses: TABLES.LINGUISTIC_TENSE,
  quantities: TABLES.LINGUISTIC_QUANTITY,
};

export interface LinguisticAnswer {
  data: Record<keyof typeof TABLES_OF_LISTS, { id: number; name: string }[]>;
}

/** The names of grammar: parts of speech, tenses and the like. */
export class LinguisticSaver {
  constructor(private readonly insertHelper: DatabaseInsertHelper) {}

  async saveFromServer({ data }: LinguisticAnswer): Promise<void> {
    for (const [list, table] of Object.entries(TABLES_OF_LISTS)) {
      const names = data[list as keyof typeof TABLES_OF_LISTS];
      // An absent list is an error, but an empty one isn't. Lists before it have already been
      // passed to the inserter.
      if (!names) throw new Error(`The server's grammar lacks "${list}"`);
      await this.insertHelper.insertIdNameData(table, names);
    }
  }
}
