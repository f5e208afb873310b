/*
 * Turns tags, database rows and records into `Entity` objects, setting the type together with the
 * record that belongs to it. A tag is split into a type and an id, which select a loader that
 * queries the database. A record is matched by its `entityType` or, if that has no maker, by the
 * type guards. Lists without a database row get a placeholder and take their counts from a store.
 */
import { ErrorManager } from "@/api/ErrorManager";
import { EntityType } from "@/core/shared/EntityType";
import { LogTag } from "@/core/shared/LogTag";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { _ } from "@/i18n/_";
import type { ContentType } from "../content/ContentType";
import type { CourseItemType, CourseType } from "../courses/CourseType";
import type { FlashcardType } from "../flashcards/FlashcardType";
import type { PlaylistType } from "../playlists/PlaylistType";
import { VALUES } from "../schema/VALUES";
import { Entity } from "./Entity";
import { EntityFetcher } from "./EntityFetcher";
import type { EntityRowType } from "./EntityRowType";
import { entityOfRow } from "./entityOfRow";
import {
  type DatabaseRecord,
  isContentType,
  isCourseItemType,
  isCourseType,
  isFlashcardType,
  isPlaylistType,
} from "./recordGuards";
import { idOfTag, typeOfTag } from "./tags";

const { VIDEO, AUDIO, FLASHCARD, COURSE, PLAYLIST, VOCAB, RFR, ALREADY_KNOWN } = EntityType;

/**
 * Assigning onto a real instance keeps the methods of `Entity` and the defaults of the fields that
 * are left out.
 */
const create = (fields: Partial<Entity>) => Object.assign(new Entity(), fields);

/**
 * Content that isn't marked as audio counts as video.
 */
const ofContent = (content: ContentType) =>
  create({ content, type: content.type === VALUES.AUDIO ? AUDIO : VIDEO });
const ofFlashcard = (flashcard: FlashcardType) => create({ flashcard, type: FLASHCARD });
const ofCourse = (course: CourseType) => create({ course, type: COURSE });
const ofPlaylist = (playlist: PlaylistType) => create({ playlist, type: PLAYLIST });

/** For each `entityType`, the function that turns such a record into an item. */
const MAKERS: Record<string, (record: never) => Entity> = {
  content: ofContent,
  course: ofCourse,
  flashcard: ofFlashcard,
  deck: ofFlashcard,
  playlist: ofPlaylist,
};

/**
 * For each type, the function that loads an item by its ID. It returns undefined if the item isn't
 * in the database.
 */
const LOADERS: Partial<Record<EntityType, (id: number) => Promise<Entity | undefined>>> = {
  // Videos and audio load the same way, and `ofContent` takes the type from the row. A video tag
  // whose row is marked as audio therefore gives an audio item.
  [VIDEO]: async (id) => mapped(await new EntityFetcher().getContent(id), ofContent),
  [AUDIO]: async (id) => mapped(await new EntityFetcher().getContent(id), ofContent),
  [FLASHCARD]: async (id) => mapped(await new EntityFetcher().getFlashcard(id), ofFlashcard),
  [COURSE]: async (id) => mapped(await new EntityFetcher().getCourse(id), ofCourse),
  [PLAYLIST]: async (id) => mapped(await new EntityFetcher().getPlaylist(id), ofPlaylist),
  // The system lists ignore the id, as they have no row to look up.
  [VOCAB]: async () => EntityCreator.getVocabEntity(counts().vocabCount),
  [ALREADY_KNOWN]: async () => EntityCreator.getAlreadyKnownEntity(counts().alreadyKnownCount),
  [RFR]: async () =>
    EntityCreator.getReadyForReviewEntity(counts().rfrCaptionsCount, counts().rfrWordsCount),
};

/**
 * Reads the store on each call, so an item gets the counts of the moment it is loaded, not those
 * at import.
 */
const counts = () => SystemFlashcardsStore.getState().data;

/**
 * Passes a missing row on as undefined, so the makers can rely on having a record.
 */
const mapped = <Row>(row: Row | undefined, make: (row: Row) => Entity) => row && make(row);

/** Creates items from tags, from database rows or from records. */
export class EntityCreator {
  static async getByTag(tag: string | undefined): Promise<Entity | undefined> {
    const id = idOfTag(tag ?? "");
    // Compares with undefined because 0 is a valid id, the one that the system lists have. A type
    // without a loader gives undefined, the same as an item that isn't found.
    return id === undefined ? undefined : LOADERS[typeOfTag(tag ?? "")]?.(id);
  }

  static getWithDatabaseData(row: EntityRowType): Entity | undefined {
    return entityOfRow(row);
  }

  static getListWithDatabaseData(rows: readonly EntityRowType[]): Entity[] {
    // Rows that don't make an item are dropped, so the list can be shorter than `rows` and
    // positions may not match.
    return rows.map(entityOfRow).filter((entity) => entity !== undefined);
  }

  static getWithObject(record: DatabaseRecord): Entity {
    const kind = "entityType" in record ? String(record.entityType ?? "") : "";
    // Without a kind, the result is an item of type `UNKNOWN`, not undefined.
    if (!kind) return new Entity();
    const make = MAKERS[kind];
    // The cast is needed because each maker accepts a different record type. The kind alone
    // decides here, and the record's shape isn't checked.
    const entity = make ? make(record as never) : EntityCreator.getWithTypedDatabaseData(record);
    // The makers don't copy the course id, so it is set here for any record that is a course item.
    if (isCourseItemType(record)) entity.parentCourseId = record.courseId;
    return entity;
  }

  static getListWithObjects(records: readonly DatabaseRecord[]): Entity[] {
    // `getWithObject` is passed without its class, so it must call `EntityCreator` by name and not
    // use `this`.
    return records
      .map(EntityCreator.getWithObject)
      .filter(({ type }) => type !== EntityType.UNKNOWN);
  }

  static getWithTypedDatabaseData(record: DatabaseRecord): Entity {
    // The first guard that matches decides, so the order matters for a record that fits several. A
    // record that fits none is logged instead of thrown, which lets the rest of a list load.
    if (isContentType(record)) return ofContent(record);
    if (isFlashcardType(record)) return ofFlashcard(record);
    if (isCourseType(record)) return ofCourse(record);
    if (isPlaylistType(record)) return ofPlaylist(record);
    if (isCourseItemType(record)) return ofCourseItem(record);
    new ErrorManager(`Unknown entity's type. Object: ${JSON.stringify(record)}`).log([
      LogTag.PROCESS,
    ]);
    return new Entity();
  }

  static getReadyForReviewEntity(captionsCount = 0, wordsCount = 0): Entity {
    // This list counts captions as well as words, so it uses `srs` and not a placeholder
    // flashcard.
    return create({ type: RFR, srs: { captionsCount, wordsCount } });
  }

  static getVocabEntity(wordsCount = 0): Entity {
    // The placeholder is there to carry the word count. `Entity.getTitle` has its own text for
    // this type and doesn't read the title given here.
    const flashcard = EntityCreator.getEmptyFlashcardTypeObject(_("Vocab"), wordsCount);
    return create({ type: VOCAB, flashcard });
  }

  static getAlreadyKnownEntity(wordsCount = 0): Entity {
    const flashcard = EntityCreator.getEmptyFlashcardTypeObject(_("Already Known"), wordsCount);
    return create({ type: ALREADY_KNOWN, flashcard });
  }

  /** Returns a placeholder set for word lists that have no database row, such as the vocabulary. */
  static getEmptyFlashcardTypeObject(title = "", wordsCount = 0): FlashcardType {
    return { id: 0, title, entityType: "flashcard", difficulty: 0, isOfficial: true, wordsCount };
  }
}

function ofCourseItem(record: CourseItemType): Entity {
  // A course item flagged as official becomes a flashcard set, any other one a video or audio. The
  // double casts switch off type checking, so the record must really have the fields of that type.
  const entity = record.isOfficial
    ? ofFlashcard(record as unknown as FlashcardType)
    : ofContent(record as unknown as ContentType);
  entity.parentCourseId = record.courseId;
  return entity;
}
