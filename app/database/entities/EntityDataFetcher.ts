/*
 * Loads the definitions and captions of one item from the source that fits its type. Videos and
 * audio go through their captions: first the caption ids of the played part, then the definitions
 * featured in them. Flashcard sets and the learner's own lists go straight to their loaders. The
 * loaders are kept per instance, and the constructor can replace each of them.
 */
import { ErrorManager } from "@/api/ErrorManager";
import { EntityType } from "@/core/shared/EntityType";
import { LogTag } from "@/core/shared/LogTag";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { CurrentDatabase } from "../CurrentDatabase";
import { attachWords, CaptionsFetcher } from "../captions/CaptionsFetcher";
import type { CaptionType } from "../captions/CaptionType";
import type { DefinitionType } from "../definitions/DefinitionType";
import { SQLCaptionsFeaturedDefinitions } from "../definitions/definitionQueries";
import { FlashcardItemsFetcher } from "../flashcards/FlashcardsFetcher";
import { SRSFetcher } from "../review/SRSFetcher";
import { VocabFetcher } from "../vocabulary/VocabFetcher";
import { WordsFetcher } from "../words/WordsFetcher";
import type { Entity } from "./Entity";

interface Loaders {
  captions: CaptionsFetcher;
  words: WordsFetcher;
  flashcard: FlashcardItemsFetcher;
  vocab: VocabFetcher;
  srs: SRSFetcher;
}

/**
 * Used as the length of content without a duration, so that its range stays wide open instead of
 * ending where it starts.
 */
const DURATION_WHEN_UNKNOWN = 9_999_999;

const createLoaders = (): Loaders => ({
  captions: new CaptionsFetcher(),
  words: new WordsFetcher(),
  flashcard: new FlashcardItemsFetcher(),
  vocab: new VocabFetcher(),
  srs: new SRSFetcher(SettingsFactory.quizSettings()),
});

/** Loads the words and captions that an item teaches. */
export class EntityDataFetcher {
  private readonly loaders: Loaders;

  constructor(
    private readonly userId: number,
    private readonly entity: Entity | undefined,
    private readonly downloader?: { download(): Promise<unknown> },
    loaders: Partial<Loaders> = {},
  ) {
    // Given loaders replace the defaults by name; the rest stay as created.
    this.loaders = { ...createLoaders(), ...loaders };
  }

  /**
   * Returns the words that the item teaches. `most` only limits the lists that every learner has,
   * such as the vocabulary, because they grow for years.
   */
  async getFeaturedDefinitions(most?: number): Promise<DefinitionType[]> {
    const { entity, userId } = this;
    if (!entity) return [];
    if (this.downloader) {
      // Runs before any query. If the download fails, the error goes to the caller and the content
      // isn't marked as downloaded.
      await this.downloader.download();
      // This changes the caller's own entity, not a copy.
      if (entity.content) entity.content.downloaded = true;
    }
    switch (entity.type) {
      case EntityType.VIDEO:
      case EntityType.AUDIO:
        return this.getContentDefinitions(entity);
      case EntityType.FLASHCARD:
        return this.loaders.flashcard.loadOfficialItems(entity.getId());
      case EntityType.VOCAB:
        return this.loaders.vocab.loadVocab(userId, undefined, most);
      case EntityType.ALREADY_KNOWN:
        return this.loaders.vocab.loadAlreadyKnown(userId, most);
      case EntityType.RFR:
        return this.loaders.srs.loadReadyForReviewDefinitions(userId, most);
      // Courses, playlists and unknown items end up here and give an empty list instead of an
      // error.
      default:
        new ErrorManager("Unknown eType for featured words catching method").log([LogTag.PROCESS]);
        return [];
    }
  }

  async getCaptions(): Promise<CaptionType[]> {
    return attachWords(await this.loadCaptions(), this.loaders.words);
  }

  private async loadCaptions(): Promise<CaptionType[]> {
    const { entity } = this;
    // The review list has captions but no content, so it is handled before the check for media.
    // Other types, or no entity at all, give an empty list without a log entry.
    if (entity?.type === EntityType.RFR) return this.loaders.srs.loadReadyForReviewCaptions();
    if (entity?.type !== EntityType.VIDEO && entity?.type !== EntityType.AUDIO) return [];
    return this.loaders.captions.loadContentCaptions(entity.getId(), ...playedPartOf(entity));
  }

  private async getContentDefinitions(entity: Entity): Promise<DefinitionType[]> {
    // Uses the same range as `loadCaptions`, so the words taught match the captions shown.
    const ids = await this.loaders.captions.loadContentCaptionsIDs(
      entity.getId(),
      ...playedPartOf(entity),
    );
    const query = new SQLCaptionsFeaturedDefinitions(ids);
    return CurrentDatabase.getList(query.toSqlString());
  }
}

/**
 * Returns the range of captions to load. A start of 30 with a duration of 60 gives [30, 90]. A
 * duration of 0 counts as unknown, like a missing one, so the same start gives [30, 10000029].
 */
function playedPartOf({ content }: Entity): [start: number, stop: number] {
  if (!content) return [0, 0];
  const start = content.startPosition || 0;
  return [start, start + (content.duration || DURATION_WHEN_UNKNOWN)];
}
