import { EntityType } from "@/core/shared/EntityType";
import { FIELDS } from "../schema/FIELDS";
import { VALUES } from "../schema/VALUES";
import { Entity } from "./Entity";
import type { EntityRowType } from "./EntityRowType";

const number = (row: EntityRowType, label: keyof EntityRowType) => row[label] as number;
const text = (row: EntityRowType, label: keyof EntityRowType) => row[label] as string;

const common = (row: EntityRowType) => ({
  id: number(row, FIELDS.ID),
  title: text(row, FIELDS.TITLE),
});

const withContent =
  (type: EntityType.VIDEO | EntityType.AUDIO, kind: string) =>
  (row: EntityRowType): Partial<Entity> => ({
    type,
    content: {
      ...common(row),
      entityType: "content",
      difficulty: number(row, FIELDS.DIFFICULTY),
      type: kind,
      durationHMS: text(row, FIELDS.DURATION),
      duration: number(row, FIELDS.LENGTH),
      downloaded: row[FIELDS.CAPTIONS_DOWNLOADED] ? number(row, FIELDS.CAPTIONS_DOWNLOADED) : false,
      featuredCount: number(row, FIELDS.ITEMS),
      youtubeId: "",
      startPosition: 0,
      published: number(row, FIELDS.PUBLISHED),
      lessonId: text(row, FIELDS.LESSON_ID) ?? null,
    },
  });

const FIELDS_OF: Record<string, (row: EntityRowType) => Partial<Entity>> = {
  [VALUES.VIDEO]: withContent(EntityType.VIDEO, VALUES.VIDEO),
  [VALUES.AUDIO]: withContent(EntityType.AUDIO, VALUES.AUDIO),
  [VALUES.FLASHCARD]: (row) => ({
    type: EntityType.FLASHCARD,
    flashcard: {
      ...common(row),
      entityType: "flashcard",
      difficulty: number(row, FIELDS.DIFFICULTY),
      isOfficial: number(row, FIELDS.OFFICIAL),
      published: number(row, FIELDS.PUBLISHED),
      wordsCount: number(row, FIELDS.ITEMS),
    },
  }),
  [VALUES.COURSE]: (row) => ({
    type: EntityType.COURSE,
    course: {
      ...common(row),
      entityType: "course",
      difficulty: number(row, FIELDS.DIFFICULTY),
      itemsCount: number(row, FIELDS.ITEMS),
    },
  }),
  [VALUES.PLAYLIST]: (row) => ({
    type: EntityType.PLAYLIST,
    playlist: {
      ...common(row),
      entityType: "playlist",
      itemsCount: number(row, FIELDS.ITEMS),
      uuid: "",
      created: number(row, FIELDS.PUBLISHED),
    },
  }),
};

/** A list's row has no description and no video: screens that need them load the item by its tag. */
export function entityOfRow(row: EntityRowType): Entity | undefined {
  const fields = FIELDS_OF[String(row[FIELDS.TYPE])]?.(row);
  return fields && Object.assign(new Entity(), fields, { due: row.DUE ?? undefined });
}
