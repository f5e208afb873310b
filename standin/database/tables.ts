/**
 * A table of a database file. In `columns`, "name~" is a text, "name#" a number with a fraction,
 * and any other name an integer. `key` is the primary key, "pk" by default. `unique` and `by` list
 * the columns that get a unique index or an ordinary one.
 */
export interface Table {
  /**
   * Separated by any white space, so a long list can wrap. The primary key isn't listed, because
   * `statementsFor` adds it. An empty text, as for QVDailyStreak, gives a table with nothing but
   * its key.
   */
  columns: string;
  /**
   * Becomes an INTEGER PRIMARY KEY, so SQLite assigns a number to a row inserted without one.
   */
  key?: string;
  /**
   * Each entry makes one index. "definition, caption" allows a pair of values once, while two
   * separate entries make two indexes, each of them unique by itself. Join columns with exactly a
   * comma and a space, because the index name is made by splitting there.
   */
  unique?: string[];
  /**
   * Takes the same form as `unique`. Column names appear without "~" or "#" here, since they go
   * into the SQL as they are.
   */
  by?: string[];
}

/**
 * `readOrMake` hashes this object together with the rows, so any change, even to the white space
 * in `columns`, leads to a new file. Tables without rows are created too. A row key that is no
 * column here makes the INSERT fail.
 */
export const TABLES: Record<string, Table> = {
  QVAlternativeWord: { columns: "definition word", unique: ["definition, word"] },
  QVAssignment: { columns: "type~ due date_added" },
  QVCaption: {
    columns: `content audio hash~ arewordsdownl starttime# stoptime# engtext~ unique_words
      words_count`,
    by: ["content", "hash"],
  },
  QVCharacterMapping: { columns: "hiragana~ katakana~ romaji~" },
  QVComprehensible: { columns: "caption definition user", unique: ["definition, caption"] },
  QVContent: {
    columns: `summary~ difficulty durationsec# durationhms~ arecaptdownl featured_words format
      lessonid~ public startsec# title_eng~ content_type~ youtubeid~ title_analytic_en~ unique_words
      ordering VIEWS_COUNT`,
    by: ["public", "format"],
  },
  QVContentTopic: {
    columns: "content_id topic_id",
    unique: ["content_id, topic_id"],
    by: ["topic_id"],
  },
  QVContentStatus: {
    columns: "is_watched is_lesson_watched watch_count prev_strength watch_status",
  },
  QVContentViewsCount: { columns: "content views", unique: ["content"] },
  QVCourse: {
    columns: `description~ difficulty items_count title~ type~ shortdescription~ words_count
      unique_words duration# public subscribers`,
  },
  QVCourseEntity: { columns: "course date entity entity_type~ weight#", by: ["course", "entity"] },
  QVCtrSortContent: { columns: "content flashcard rate#", unique: ["content", "flashcard"] },
  QVDailyGoalCalendar: { columns: "date~ name~ status~ is_current" },
  QVDailyStreak: { columns: "" },
  QVDefinition: {
    columns: `audio extrainfo~ frequency# gender~ partofspeech_id person_id phrasepinyin~
      quantity_id entity_simpl~ style_id tense_id entity_trad~ engdefinition~ has_examples
      use_examples iswithposter grammar_ent_simpl~ grammar_ent_trad~ grammar_pinyin~ is_grammar locked
      is_capitalized`,
    by: ["entity_simpl", "entity_trad"],
  },
  QVDefinitionPreviewCaption: { columns: "caption definition", by: ["definition"] },
  QVDownloaded: { columns: "datedownload obj_id downloadedstatus type~ user" },
  QVExample: {
    columns: "audio definition ordering engtext~ uuid~",
    unique: ["definition, uuid"],
    by: ["uuid"],
  },
  QVFlashcard: {
    columns: `summary~ difficulty is_official name~ date_publish words_count title_analytic_en~
      subscribers is_premium`,
  },
  QVFlashcardWord: {
    columns: "date_added definition flashcard ordering",
    unique: ["flashcard, definition"],
    by: ["definition"],
  },
  QVFluency: {
    columns: `definition caption alreadyknown alknadddate l1_corr_quiz l1_incorr_quiz l2_corr_quiz
      l2_incorr_quiz due ef# interval# iteration last_answer`,
    by: ["definition", "caption", "due"],
  },
  QVFormat: { columns: "name~ ordering" },
  QVGamePoints: { columns: "timestamp datestring~ is_synced points" },
  QVIgnoredPartOfSpeech: { columns: "partofspeech_id", key: "id" },
  QVLearning: { columns: "adddate isfavorite" },
  QVLinguisticPartOfSpeech: { columns: "name~" },
  QVLinguisticPerson: { columns: "name~" },
  QVLinguisticQuantity: { columns: "name~" },
  QVLinguisticStyle: { columns: "name~" },
  QVLinguisticTense: { columns: "name~" },
  QVOfflineConnection: { columns: "date obj_id type~", unique: ["obj_id, type"] },
  QVOfflineList: { columns: "additional~ date entitytype flag obj_id listtype~" },
  QVPlaylist: { columns: "created items_count title~ uuid~", by: ["uuid"] },
  QVPlaylistItem: {
    columns: "added entity entity_type~ playlist playlist_uuid~",
    by: ["playlist", "entity"],
  },
  QVProgress: {
    columns: "content course flashcard playlist learned# strength#",
    by: ["content", "course", "flashcard", "playlist"],
  },
  QVRating: { columns: "type~ entity avg# count comment~ rated", unique: ["type, entity"] },
  QVRecombee: { columns: "content", unique: ["content"] },
  QVTopic: { columns: "name~ popularity#" },
  QVUser: {
    columns: `language_level email~ name~ role_code~ createddate~ best_streak captions_learned
      dailygoal is_freeze_enabled gamepoints streak_days words_learned lastalternativewordssync
      lastuserassignmentsync lastcomprehsync lastcontentstatussync lastcontentviewscountsync
      lastcoursesync lastuserdailygoalsync lastexamplessync lastflashcardsync lastfluencysync
      lastlinguisticsync listsyncdate lastplaylistsync lastuserratingsync lastuserflashcardsync
      lastvocsync lastwordssync`,
  },
  QVUserFlashcard: { columns: "date_subscribe is_favorite is_subscribed" },
  QVVocab: {
    columns: "adddate# addedbyuser isalreadyknown caption content definition user isvisible",
    unique: ["user, definition"],
    by: ["definition"],
  },
  QVWord: {
    columns: `audio caption definition example~ featured ignored removed_space ordering pinyin~
      simplifiedword~ traditionalword~ type~ wordid~`,
    by: ["caption", "example", "definition"],
  },
  QVWordItem: { columns: "word~" },
};

const KINDS: Record<string, string> = { "~": "TEXT", "#": "REAL" };

/**
 * Looks at the last character only: "hash~" becomes "hash TEXT", "starttime#" becomes "starttime
 * REAL", and "audio" ends in no known mark, so it becomes "audio INTEGER".
 */
function columnOf(name: string): string {
  const kind = KINDS[name.slice(-1)];
  return kind ? `${name.slice(0, -1)} ${kind}` : `${name} INTEGER`;
}

/**
 * Returns the SQL that creates a table and its indexes. Names aren't quoted, so they have to be
 * plain identifiers.
 */
export function statementsFor(
  table: string,
  { columns, key = "pk", unique = [], by = [] }: Table,
): string[] {
  // Splitting an empty text still gives one empty name. Without the filter, it would add the stray
  // column " INTEGER" to the table.
  const named = columns.split(/\s+/).filter(Boolean).map(columnOf);
  // For QVComprehensible, "definition, caption" gives the index
  // QVComprehensible_definition_caption. The table name is part of it because index names are
  // shared by the whole SQLite database, and several tables index a column such as `content`.
  const indexOf = (kind: string) => (on: string) =>
    `CREATE ${kind} ${[table, ...on.split(", ")].join("_")} ON ${table}(${on})`;
  // The table comes first, because `makeFile` runs the statements in this order and an index needs
  // its table. The indexes exist before any row is inserted, so duplicates in the rows fail at
  // once.
  return [
    `CREATE TABLE ${table}(${[`${key} INTEGER PRIMARY KEY`, ...named].join(", ")})`,
    ...unique.map(indexOf("UNIQUE INDEX")),
    ...by.map(indexOf("INDEX")),
  ];
}
