/*
 * Writes dictionary changes from the server to the definition table. `COLUMNS` drives both
 * directions: it tells the reader which fields to pick from an entry, and it gives the insert its
 * column names and the order of the values in a row.
 */
import { read } from "@/api/responseReaders";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper, FieldValue } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import type { DefinitionChanges } from "./FileDownloader";

/**
 * `name` is the database column, `field` is the key in the server's entry, and `whenAbsent` is
 * stored if the entry has no value for it.
 */
type Column = [name: string, field: string, whenAbsent?: FieldValue];

/**
 * Names and values are matched by position. Both are derived from this list, so a new column needs
 * just one entry here.
 */
const COLUMNS: readonly Column[] = [
  ["iswithposter", "isWithPoster", false],
  ["engdefinition", "eng_definition"],
  ["entity_simpl", "entity_simplified"],
  ["entity_trad", "entity_traditional"],
  ["extrainfo", "extra_info"],
  ["grammar_ent_simpl", "grammar_entity_simplified"],
  ["grammar_ent_trad", "grammar_entity_traditional"],
  ["grammar_pinyin", "grammar_pinyin"],
  ["is_grammar", "is_grammar"],
  ["partofspeech_id", "pos_id"],
  ["phrasepinyin", "phrasePinyin"],
  ["style_id", "style_id"],
  ["use_examples", "use_examples", false],
  ["has_examples", "has_examples", false],
  ["tense_id", "tense_id"],
  ["quantity_id", "quantity_id"],
  ["gender", "gender"],
  ["person_id", "persons_ids"],
  ["locked", "locked", false],
  ["frequency", "frequency", 0],
  ["audio", "audio"],
  ["is_capitalized", "capitalized", false],
];

const readDefinitions = read.list(
  read.record(
    { definition_id: read.number },
    Object.fromEntries(COLUMNS.map(([, field]) => [field, read.plain])),
  ),
);

export class DefinitionSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  /** A definition that is both in `remove` and in `add` is kept, with its new data. */
  async saveFromServer({ data }: DefinitionChanges): Promise<void> {
    await this.removeHelper.removeWithIDs(TABLES.DEFINITION, data.remove ?? []);
    // Only null and undefined are replaced by `whenAbsent`, so a 0 or false from the server is
    // kept. An entry without `frequency` gets 0, while one without `gender` passes on undefined,
    // because that column has no default.
    await this.insertHelper.insertFields(
      TABLES.DEFINITION,
      ["pk", ...COLUMNS.map(([name]) => name)],
      readDefinitions(data.add ?? []).map((entry) => [
        entry.definition_id,
        ...COLUMNS.map(([, field, whenAbsent]) => entry[field] ?? whenAbsent),
      ]),
    );
  }
}
