import { EntityType } from "@/core/shared/EntityType";
import type { ContentType } from "../content/ContentType";
import { VALUES } from "../schema/VALUES";
import { Entity } from "./Entity";
import type { EntityRowType } from "./EntityRowType";

// Copied to constants: looking up an imported name each time is slow for ten thousand items on a
// phone.
const { VIDEO, AUDIO, FLASHCARD, COURSE, PLAYLIST } = EntityType;
const Item = Entity;

/** Has all columns, typed as `never`, so that they can be assigned to any field without a cast. */
type Row = { [Label in keyof EntityRowType]-?: never };

const contentOf = (row: Row): ContentType => ({
  id: row.PK,
  title: row.TITLE,
  entityType: "content",
  difficulty: row.DIFFICULTY,
  type: row.TYPE,
  durationHMS: row.DURATION,
  duration: row.LENGTH,
  downloaded: row.ARECAPTDOWNL || false,
  featuredCount: row.WORDS,
  youtubeId: "",
  startPosition: 0,
  published: row.PUBLIC,
  lessonId: row.LESSONID ?? null,
});

const MAKERS: Record<string, (row: Row) => Partial<Entity>> = {
  [VALUES.VIDEO]: (row) => ({ type: VIDEO, content: contentOf(row) }),
  [VALUES.AUDIO]: (row) => ({ type: AUDIO, content: contentOf(row) }),
  [VALUES.FLASHCARD]: (row) => ({
    type: FLASHCARD,
    flashcard: {
      id: row.PK,
      title: row.TITLE,
      entityType: "flashcard",
      difficulty: row.DIFFICULTY,
      isOfficial: row.IS_OFFICIAL,
      published: row.PUBLIC,
      wordsCount: row.WORDS,
    },
  }),
  [VALUES.COURSE]: (row) => ({
    type: COURSE,
    course: {
      id: row.PK,
      title: row.TITLE,
      entityType: "course",
      difficulty: row.DIFFICULTY,
      itemsCount: row.WORDS,
    },
  }),
  [VALUES.PLAYLIST]: (row) => ({
    type: PLAYLIST,
    playlist: {
      id: row.PK,
      title: row.TITLE,
      entityType: "playlist",
      itemsCount: row.WORDS,
      uuid: "",
      created: row.PUBLIC,
    },
  }),
};

/**
 * Returns an item without details such as the description, which aren't in the rows of lists. Pages
 * that need them load the item by its tag.
 */
export function entityOfRow(row: EntityRowType): Entity | undefined {
  const { TYPE, DUE } = row as Row;
  const fields = MAKERS[TYPE]?.(row as Row);
  if (!fields) return undefined;
  const entity = Object.assign(new Item(), fields);
  if (DUE) entity.due = DUE;
  return entity;
}
