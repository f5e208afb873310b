import { EntityType } from "@/core/shared/EntityType";
import { _ } from "@/i18n/_";
import type { ContentType } from "../content/ContentType";
import type { CourseType } from "../courses/CourseType";
import type { FlashcardType } from "../flashcards/FlashcardType";
import type { PlaylistType } from "../playlists/PlaylistType";
import { type ContentTag, type MediaTag, readTag } from "./tags";

interface ReadyForReviewCounts {
  captionsCount: number;
  wordsCount: number;
}

// Copied to constants, because looking up an imported name for each of ten thousand items is slow
// on a phone.
const { UNKNOWN, VIDEO, AUDIO, FLASHCARD, COURSE, PLAYLIST, VOCAB, RFR, ALREADY_KNOWN } =
  EntityType;

const KINDS: Partial<Record<EntityType, string>> = {
  [VIDEO]: "video",
  [AUDIO]: "audio",
  [FLASHCARD]: "flashcard",
  [COURSE]: "course",
  [PLAYLIST]: "playlist",
  [VOCAB]: "vocab",
  [RFR]: "rfr",
  [ALREADY_KNOWN]: "alreadyKnown",
};

/** Lists that every learner has exactly once. Their ID is always 0. */
const SYSTEM_LISTS = [VOCAB, RFR, ALREADY_KNOWN];

const isMedia = (type: EntityType) => type === VIDEO || type === AUDIO;

/**
 * An item to learn from, such as a video or a flashcard set. `type` determines which of the
 * records, such as `content` or `course`, is set.
 */
export class Entity {
  type: EntityType = UNKNOWN;
  content?: ContentType;
  flashcard?: FlashcardType;
  course?: CourseType;
  playlist?: PlaylistType;
  srs?: ReadyForReviewCounts;
  /** The course in which the learner found the item. */
  parentCourseId?: number;
  parentPlaylistId?: number;
  due?: number;
  /** The search term, if the item is a search result. */
  searchTerm?: string;

  getId(): number {
    return Math.trunc(Number(this.getRecord()?.id)) || 0;
  }

  getIsOfficial(): boolean {
    if (this.type === FLASHCARD) return Boolean(this.flashcard?.isOfficial);
    return !SYSTEM_LISTS.includes(this.type);
  }

  /**
   * Returns the kind of item, such as "flashcard". With `contentForMedia`, both videos and audio
   * are "content", as in the database.
   */
  getTypeString(contentForMedia = false): string | undefined {
    return contentForMedia && isMedia(this.type) ? "content" : KINDS[this.type];
  }

  getTag(contentForMedia: true): ContentTag;
  getTag(): MediaTag;
  getTag(contentForMedia = false): string {
    return `${this.getTypeString(contentForMedia) ?? "unknown"}-${this.getId()}`;
  }

  getTitle(): string | undefined {
    if (this.type === VOCAB) return _("My Vocab");
    if (this.type === RFR) return _("Ready for Review");
    if (this.type === ALREADY_KNOWN) return _("Already Known");
    return this.getRecord()?.title;
  }

  getDuration(): string | undefined {
    return isMedia(this.type) ? this.content?.durationHMS : undefined;
  }

  getDifficulty(): number | undefined {
    if (isMedia(this.type)) return this.content?.difficulty;
    if (this.type === COURSE) return this.course?.difficulty;
    return this.type === FLASHCARD && this.getIsOfficial() ? this.flashcard?.difficulty : undefined;
  }

  static prepareOldTypeOfTag(tag: string): string {
    const [kind, id] = readTag(tag);
    return kind === "audio" || kind === "video" ? `content-${id}` : tag;
  }

  private getRecord(): { id: number; title: string } | undefined {
    if (isMedia(this.type)) return this.content;
    if (this.type === FLASHCARD) return this.flashcard;
    if (this.type === COURSE) return this.course;
    return this.type === PLAYLIST ? this.playlist : undefined;
  }
}
