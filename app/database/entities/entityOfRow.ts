import { EntityType } from "@/core/shared/EntityType";
import type { ContentType } from "../content/ContentType";
import { VALUES } from "../schema/VALUES";
import { Entity } from "./Entity";
import type { EntityRowType } from "./EntityRowType";

// Copied to constants, because looking up an imported name for each of ten thousand items is slow
// on a phone.
const { VIDEO, AUDIO, FLASHCARD, COURSE, PLAYLIST } = EntityType;
const Item = Entity;

/**
 * A row in which all columns have the type `never`, so that they can be assigned to any field
 * without a cast.
 */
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
 * Turns a row of an item list into an item. Details such as the description are missing: pages that
 * need them load the item by its tag.
 */
export function entityOfRow(row: EntityRowType): Entity | undefined {
  const { TYPE, DUE } = row as Row;
  const fields = MAKERS[TYPE]?.(row as Row);
  if (!fields) return undefined;
  const entity = Object.assign(new Item(), fields);
  if (DUE) entity.due = DUE;
  return entity;
}
