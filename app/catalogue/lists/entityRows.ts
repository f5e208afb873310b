import { ALIAS } from "@/database/schema/ALIAS";
import { FIELDS } from "@/database/schema/FIELDS";
import { TABLES } from "@/database/schema/TABLES";
import { VALUES } from "@/database/schema/VALUES";
import { SelectBuilder } from "@/database/sql/SelectBuilder";

const { CONTENT, FLASHCARD, PLAYLIST, PROGRESS } = ALIAS;

/** All kinds of items have these columns in the same order, because unions match by position. */
const LABELS = [
  FIELDS.ID,
  FIELDS.TITLE,
  FIELDS.TYPE,
  FIELDS.LENGTH,
  FIELDS.DURATION,
  FIELDS.CAPTIONS_DOWNLOADED,
  FIELDS.ITEMS,
  FIELDS.DIFFICULTY,
  FIELDS.VIEWS_COUNT,
  FIELDS.PUBLISHED,
  FIELDS.OFFICIAL,
  FIELDS.LESSON_ID,
] as const;

type Columns = Record<(typeof LABELS)[number], string>;

const CONTENT_COLUMNS: Columns = {
  [FIELDS.ID]: CONTENT.ID,
  [FIELDS.TITLE]: CONTENT.TITLE,
  [FIELDS.TYPE]: CONTENT.TYPE,
  [FIELDS.LENGTH]: CONTENT.DURATION_SEC,
  [FIELDS.DURATION]: CONTENT.DURATION_HMS,
  [FIELDS.CAPTIONS_DOWNLOADED]: CONTENT.IS_DOWNLOADED,
  [FIELDS.ITEMS]: CONTENT.FEATURED_WORDS,
  [FIELDS.DIFFICULTY]: CONTENT.DIFFICULTY,
  [FIELDS.VIEWS_COUNT]: CONTENT.VIEWS_COUNT,
  [FIELDS.PUBLISHED]: CONTENT.PUBLIC,
  [FIELDS.OFFICIAL]: "1",
  [FIELDS.LESSON_ID]: CONTENT.LESSON_ID,
};

/** Default values for columns that flashcard sets and playlists don't have. */
const WITHOUT_MEDIA = {
  [FIELDS.LENGTH]: "0",
  [FIELDS.DURATION]: "0",
  [FIELDS.CAPTIONS_DOWNLOADED]: "1",
  [FIELDS.VIEWS_COUNT]: "0",
  [FIELDS.LESSON_ID]: "NULL",
};

const FLASHCARD_COLUMNS: Columns = {
  ...WITHOUT_MEDIA,
  [FIELDS.ID]: FLASHCARD.ID,
  [FIELDS.TITLE]: FLASHCARD.NAME,
  [FIELDS.TYPE]: `'${VALUES.FLASHCARD}'`,
  [FIELDS.ITEMS]: FLASHCARD.WORDS_COUNT,
  [FIELDS.DIFFICULTY]: FLASHCARD.DIFFICULTY,
  [FIELDS.PUBLISHED]: FLASHCARD.PUBLISHED,
  [FIELDS.OFFICIAL]: FLASHCARD.IS_OFFICIAL,
};

const PLAYLIST_COLUMNS: Columns = {
  ...WITHOUT_MEDIA,
  [FIELDS.ID]: PLAYLIST.ID,
  [FIELDS.TITLE]: PLAYLIST.TITLE,
  [FIELDS.TYPE]: `'${VALUES.PLAYLIST}'`,
  [FIELDS.ITEMS]: PLAYLIST.ITEMS_COUNT,
  [FIELDS.DIFFICULTY]: "0",
  [FIELDS.PUBLISHED]: PLAYLIST.CREATED,
  [FIELDS.OFFICIAL]: "1",
};

/** A subquery, which only runs if a list shows this percentage or filters by it. */
const percentage = (column: string, key: string, id: string) =>
  // In the database files from the server, some of these numbers are empty strings.
  `IFNULL(NULLIF((SELECT ${column} FROM ${TABLES.PROGRESS} ${PROGRESS.TABLE} WHERE ${key} = ${id}), ''), 0)`;

/** Selects the columns, the learner's progress, and the date by which lists are sorted. */
function rowsOf(table: string, alias: string, columns: Columns, progressKey: string, date: string) {
  const id = columns[FIELDS.ID];
  const query = new SelectBuilder()
    .from(table, alias)
    .field(percentage(PROGRESS.LEARNED, progressKey, id), FIELDS.LEARNED)
    .field(percentage(PROGRESS.STRENGTH, progressKey, id), FIELDS.STRENGTH)
    .field(date, FIELDS.ADD_DATE);
  for (const label of LABELS) query.field(columns[label], label);
  return query;
}

/** Rows of videos and audio. */
export const contentRows = (date: string = CONTENT.PUBLIC): SelectBuilder =>
  rowsOf(TABLES.CONTENT, CONTENT.TABLE, CONTENT_COLUMNS, PROGRESS.CONTENT_ID, date);

export const flashcardRows = (date: string = FLASHCARD.PUBLISHED): SelectBuilder =>
  rowsOf(TABLES.FLASHCARD, FLASHCARD.TABLE, FLASHCARD_COLUMNS, PROGRESS.FLASHCARD_ID, date);

export const playlistRows = (date: string = PLAYLIST.CREATED): SelectBuilder =>
  rowsOf(TABLES.PLAYLIST, PLAYLIST.TABLE, PLAYLIST_COLUMNS, PROGRESS.PLAYLIST_ID, date);
