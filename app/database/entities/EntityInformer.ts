/*
 * Answers what can be done with one `Entity` and builds the texts shown with it. The checks
 * compare the item's type with a short list and sometimes look into its record. The text methods
 * take a level and a count from the record and hand them to shared formatting methods. Nothing is
 * cached, so a changed entity gives new answers on the next call. The static methods need only a
 * tag.
 */
import { EntityType } from "@/core/shared/EntityType";
import { _ } from "@/i18n/_";
import { DifficultyLevel } from "@/i18n/DifficultyLevel";
import { Entity } from "./Entity";
import { idOfTag, readTag, typeOfTag } from "./tags";

const { VIDEO, AUDIO, FLASHCARD, COURSE, PLAYLIST, VOCAB, RFR, ALREADY_KNOWN, UNKNOWN } =
  EntityType;

const SEPARATOR = " • ";

/** Knows what learners can do with an item, and which texts to show below its title. */
export class EntityInformer {
  constructor(private readonly entity: Entity) {}

  /**
   * Without an argument, the item has the type `UNKNOWN`, which can't be edited, played or
   * quizzed.
   */
  static create(entity = new Entity()): EntityInformer {
    return new EntityInformer(entity);
  }

  static typeByTag(tag: string): EntityType {
    return typeOfTag(tag);
  }

  static typeIdByTag(tag: string): [type: EntityType, id: number | undefined] {
    return [typeOfTag(tag), idOfTag(tag)];
  }

  static typeStringAndIdByTag(
    tag: string,
    contentForMedia = false,
  ): [kind: string, id: number | undefined] {
    const [kind] = readTag(tag);
    const isMedia = kind === "audio" || kind === "video";
    // For "video-12", the result is ["video", 12], or ["content", 12] with `contentForMedia`.
    return [contentForMedia && isMedia ? "content" : kind, idOfTag(tag)];
  }

  isHasDialogue(): boolean {
    return this.isOneOf(VIDEO, AUDIO, RFR);
  }

  isCanBeDownloaded(): boolean {
    return this.isOneOf(FLASHCARD) || (this.isOneOf(VIDEO, AUDIO) && !this.isChannelContent());
  }

  isEditable(): boolean {
    // The official flag only matters for flashcard sets. Of the other types, all but courses and
    // unknown items count as editable.
    return this.isOneOf(FLASHCARD) ? !this.entity.getIsOfficial() : !this.isOneOf(COURSE, UNKNOWN);
  }

  isCanBeRated(): boolean {
    // For flashcard sets this is the exact opposite of `isEditable`: a set can be either rated or
    // edited.
    return this.isOneOf(FLASHCARD)
      ? this.entity.getIsOfficial()
      : this.isOneOf(VIDEO, AUDIO, COURSE);
  }

  isCanBeAddedToPlaylist(): boolean {
    return this.isOneOf(VIDEO, AUDIO, FLASHCARD);
  }

  isCanBePlayed(): boolean {
    return this.isOneOf(VIDEO, AUDIO);
  }

  isCanQuiz(): boolean {
    // Looks at the type alone, so an empty list passes too. `isHasItems` tells whether it has
    // words.
    return !this.isOneOf(ALREADY_KNOWN, UNKNOWN);
  }

  isHasLesson(): boolean {
    // A lesson id that consists only of spaces counts as none.
    return this.isOneOf(VIDEO, AUDIO) && Boolean(this.entity.content?.lessonId?.trim());
  }

  isCanSeeDetails(): boolean {
    return !this.isOneOf(COURSE, PLAYLIST, UNKNOWN);
  }

  isCanBeRemovedFromList(): boolean {
    return this.isOneOf(VIDEO, AUDIO, FLASHCARD, PLAYLIST);
  }

  isHasItems(): boolean {
    // Captions or words are enough on their own: 0 words and 3 captions add up to 3.
    if (this.isOneOf(RFR)) return this.getReviewCount("wordsCount", "captionsCount") > 0;
    // Only flashcard sets and word lists are checked for being empty. Other types pass, even a
    // course with an item count of 0.
    return !this.isOneOf(FLASHCARD, VOCAB, ALREADY_KNOWN) || this.getWordsCount() > 0;
  }

  isHasProgress(): boolean {
    return this.isOneOf(VIDEO, AUDIO, FLASHCARD, COURSE, PLAYLIST);
  }

  /** Whether the item is a video or audio that teaches no words. */
  isChannelContent(): boolean {
    // A missing count is treated like 0, so media without a `content` record also counts as
    // channel content.
    return this.isOneOf(VIDEO, AUDIO) && !this.entity.content?.featuredCount;
  }

  isAllowedAddedVocabTab(): boolean {
    return this.isOneOf(VIDEO, AUDIO);
  }

  getDescription(): string | undefined {
    if (this.isChannelContent()) return undefined;
    if (this.isOneOf(VOCAB)) {
      return _(
        "This is your personal vocabulary on Qolvera. It automatically adds words that you started learning so that you can check the words that you've been learning on Qolvera at anytime.",
      );
    }
    if (this.isOneOf(RFR)) {
      return _(
        "After you learn new vocabulary, they will reappear here when they are Ready for Review. Qolvera schedules the review to be at the perfect time to improve your memory retention.",
      );
    }
    // Playlists have no levelled record here and so give undefined. A null description becomes
    // undefined too.
    return this.getLevelledRecord()?.description ?? undefined;
  }

  /** Returns the level's name in English. Callers translate it with `_`. */
  getLevelName(): string | undefined {
    // Playlists and system lists have no level.
    return this.isOneOf(VIDEO, AUDIO, FLASHCARD, COURSE)
      ? levelTitle(this.getLevelledRecord()?.difficulty)
      : undefined;
  }

  /** The line below the title. */
  getLevelDescription(): string | undefined {
    const { content, flashcard, course, playlist } = this.entity;
    switch (this.entity.type) {
      case VIDEO:
      case AUDIO:
        // For channel content this gives an empty string, while an unknown type gives undefined.
        return this.getWordsWithLevelDescription(content?.difficulty, content?.featuredCount ?? 0);
      case FLASHCARD:
        // Other sets show only their word count, without a level.
        return this.entity.getIsOfficial()
          ? this.getWordsWithLevelDescription(flashcard?.difficulty, this.getWordsCount())
          : this.getWordsDescription(this.getWordsCount());
      case COURSE:
        return this.getItemsWithLevelDescription(course?.difficulty, course?.itemsCount ?? 0);
      case PLAYLIST:
        return this.getItemsDescription(playlist?.itemsCount ?? 0);
      case VOCAB:
      case ALREADY_KNOWN:
        return this.getWordsDescription(this.getWordsCount());
      case RFR:
        // Both parts are shown even at zero, as in "0 Captions • 3 Words".
        return [
          this.getCaptionsDescription(this.getReviewCount("captionsCount")),
          this.getWordsDescription(this.getReviewCount("wordsCount")),
        ].join(SEPARATOR);
      default:
        return undefined;
    }
  }

  getWordsDescription(count: number): string {
    // Only 1 takes the singular, so an empty list reads "0 Words". Each form is translated as a
    // text of its own.
    return `${count} ${count === 1 ? _("Word") : _("Words")}`;
  }

  getItemsDescription(count: number): string {
    return `${count} ${count === 1 ? _("Item") : _("Items")}`;
  }

  getCaptionsDescription(count: number): string {
    return `${count} ${count === 1 ? _("Caption") : _("Captions")}`;
  }

  getWordsWithLevelDescription(difficulty: number | undefined, count: number): string {
    const title = levelTitle(difficulty);
    if (this.isChannelContent() || !title) return "";
    // A count of 0 leaves only the level. Otherwise both are joined, as in the level followed by "
    // • 12 Words".
    return count > 0 ? _(title) + SEPARATOR + this.getWordsDescription(count) : _(title);
  }

  getItemsWithLevelDescription(difficulty: number | undefined, count: number): string {
    const title = levelTitle(difficulty);
    const translated = title && _(title);
    return count > 0 ? translated + SEPARATOR + this.getItemsDescription(count) : translated;
  }

  private isOneOf(...types: EntityType[]): boolean {
    return types.includes(this.entity.type);
  }

  /**
   * Returns the record that holds the difficulty and description, or undefined for types that have
   * no level.
   */
  private getLevelledRecord() {
    if (this.isOneOf(VIDEO, AUDIO)) return this.entity.content;
    if (this.isOneOf(FLASHCARD)) return this.entity.flashcard;
    return this.isOneOf(COURSE) ? this.entity.course : undefined;
  }

  private getWordsCount(): number {
    // Also works for the vocabulary and the already known words, because their placeholder
    // flashcard carries the count.
    return this.entity.flashcard?.wordsCount ?? 0;
  }

  private getReviewCount(...counts: ("wordsCount" | "captionsCount")[]): number {
    // Adds up the named counts and takes a missing one as 0: 2 captions and 5 words give 7, or 5
    // if only "wordsCount" is asked for.
    return counts.reduce((sum, count) => sum + (this.entity.srs?.[count] ?? 0), 0);
  }
}

/**
 * An undefined difficulty is looked up as level 0. The constant may follow the class, because the
 * methods read it only when they are called.
 */
const levelTitle = (difficulty = 0): string =>
  DifficultyLevel.getNumericStyleLevelTitle(difficulty);
