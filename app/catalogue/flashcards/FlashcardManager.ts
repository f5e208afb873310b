import { inBackground } from "@/api/inBackground";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { MyContentSectionsStore } from "@/core/stores/reloadFlags";
import { VocabAddedStore } from "@/core/stores/VocabAddedStore";
import { OfflineTrackType } from "@/database/changeLog/OfflineDataManager";
import { FlashcardsFetcher } from "@/database/flashcards/FlashcardsFetcher";
import type { FlashcardType } from "@/database/flashcards/FlashcardType";
import { currentSetId } from "@/database/flashcards/setNumbers";
import { FluencyManager } from "@/database/fluency/FluencyManager";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { TABLES } from "@/database/schema/TABLES";
import { VocabFetcher } from "@/database/vocabulary/VocabFetcher";
import { FlashcardSaver } from "@/sync/flashcards/FlashcardSaver";
import { type EditTools, inTransaction } from "@/sync/inTransaction";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";
import { type VocabChange, VocabSaver } from "@/sync/vocabulary/VocabSaver";
import { forgetProgress } from "../progress/forgetProgress";

/** IDs of the two word lists that every learner has. They are handled like flashcard sets. */
export const DUMMY_VOCAB_ID = 0;
export const DUMMY_ALREADY_KNOWN_ID = -1;

type WordState = Pick<VocabChange, "isVisible" | "isAlreadyKnown" | "isAddedByUser">;

const IN_VOCAB: WordState = { isVisible: true };
const KNOWN: WordState = { isVisible: true, isAlreadyKnown: true, isAddedByUser: true };

/** The state of a word after it has been added to the vocabulary or the known words, or removed. */
const WORD_STATES: Record<number, { added: WordState; removed: WordState }> = {
  [DUMMY_VOCAB_ID]: {
    added: { ...IN_VOCAB, isAddedByUser: true },
    removed: { isVisible: false },
  },
  [DUMMY_ALREADY_KNOWN_ID]: { added: KNOWN, removed: IN_VOCAB },
};

const saverOf = ({ inserter, remover, updater }: EditTools) =>
  new FlashcardSaver(inserter, remover, updater);

/** Tells the UI that word counts and the state of words may have changed. */
function refreshStores(): void {
  VocabAddedStore.getState().setVocabData({});
  inBackground(new SystemFlashcardsRefresher().refresh());
  inBackground(new FluencyManager().refreshStore());
}

/**
 * Changes the words in the learner's lists and own flashcard sets. To send the changes to the
 * server immediately, call `syncFlashcardsWithServer` after the last one.
 */
export class FlashcardManager {
  private readonly fetcher = new FlashcardsFetcher();

  constructor(private readonly userId = User.getCurrent().id) {}

  async addDefinitionToFlashcard(flashcardId: number, definitionId: number): Promise<void> {
    const state = WORD_STATES[flashcardId];
    await inTransaction(async (tools) => {
      if (state) return this.changeState(definitionId, state.added);
      const id = await this.getOwn(flashcardId);
      const holding = await this.fetcher.fetchFlashcardsForDefinition(definitionId);
      if (!holding.includes(id)) await this.fileWords(tools, id, [definitionId]);
    });
    refreshStores();
  }

  async deleteDefinition(flashcardId: number, definitionId: number): Promise<void> {
    const state = WORD_STATES[flashcardId];
    await inTransaction(async (tools) => {
      if (state) return this.changeState(definitionId, state.removed);
      const id = await this.getOwn(flashcardId);
      await saverOf(tools).removeDefinition(id, definitionId);
      await this.noteChange(tools, id, [definitionId]);
    });
    refreshStores();
  }

  /** Returns the ID of the new set. A sync replaces it with an ID from the server. */
  async addNewFlashcard(name: string, definitionIds: readonly number[] = []): Promise<number> {
    const flashcardId = await inTransaction(async (tools) => {
      const id = await saverOf(tools).addFlashcard(name);
      await saverOf(tools).subscribeUserToFlashcard(id);
      await this.fileWords(tools, id, definitionIds);
      return id;
    });
    MyContentSectionsStore.getState().touch("flashcards");
    refreshStores();
    return flashcardId;
  }

  /** Does nothing for official sets and for sets that have already been deleted. */
  async deleteOwnFlashcard(flashcardId: number): Promise<void> {
    await inTransaction(async (tools) => {
      const id = await this.findOwn(flashcardId);
      if (id === undefined) return;
      await saverOf(tools).removeFlashcards([id]);
      await tools.remover.removeWithIDs(TABLES.USER_FLASHCARD, [id]);
      const record = { flashcardId: id, isAdd: false };
      await tools.track(OfflineTrackType.REFRESH_USER_FLASHCARD, record);
    });
    MyContentSectionsStore.getState().touch("flashcards");
    inBackground(this.syncFlashcardsWithServer(), [LogTag.SYNC]);
  }

  /** Returns the learner's own sets, newest first. */
  fetchAllUserFlashcards(): Promise<FlashcardType[]> {
    return this.fetcher.fetchUserFlashcards();
  }

  async fetchListsWithDefinition(definitionId: number): Promise<number[]> {
    const ids = await this.fetcher.fetchFlashcardsForDefinition(definitionId);
    const word = await new VocabFetcher().fetchVocabByDefinition(this.userId, definitionId);
    if (word?.isAlreadyKnown) return [...ids, DUMMY_ALREADY_KNOWN_ID];
    return word?.isVisible ? [...ids, DUMMY_VOCAB_ID] : ids;
  }

  async syncFlashcardsWithServer(): Promise<void> {
    const sync = SynchronizeManager.getInstance();
    for (const unit of [SyncUnit.VOCAB, SyncUnit.LIST_FLASHCARDS, SyncUnit.USER_FLASHCARD])
      await sync.syncUnit(unit);
  }

  /** Adds words to a set and to the vocabulary, even if they were marked as known. */
  private async fileWords(tools: EditTools, flashcardId: number, definitionIds: readonly number[]) {
    for (const definitionId of definitionIds) {
      await saverOf(tools).addItemToFlashcard(flashcardId, definitionId);
      await this.changeState(definitionId, IN_VOCAB);
    }
    await this.noteChange(tools, flashcardId, definitionIds);
  }

  /**
   * Updates the word count of a set and records the change for the server. `isAdd` is true even if
   * a word was removed, because the server receives the whole set.
   */
  private async noteChange(tools: EditTools, flashcardId: number, words: readonly number[]) {
    const count = await this.fetcher.getFlashcardsWordsCount([flashcardId]);
    await saverOf(tools).updateWordsCount(flashcardId, count);
    if (count === 0) await forgetProgress(tools, "flashcard", flashcardId);
    const record = { flashcardId, isAdd: true, words };
    await tools.track(OfflineTrackType.REFRESH_USER_FLASHCARD, record);
  }

  private async changeState(definitionId: number, state: WordState): Promise<void> {
    await new VocabSaver().write({ definitionId, userId: this.userId, ...state });
  }

  private async getOwn(flashcardId: number): Promise<number> {
    const id = await this.findOwn(flashcardId);
    if (id === undefined) throw new Error(`No set of the learner: ${flashcardId}`);
    return id;
  }

  /** Returns the current ID of an own set, or undefined for official and deleted sets. */
  private async findOwn(flashcardId: number): Promise<number | undefined> {
    const [flashcard] = await this.fetcher.getFlashcardsByIDs([currentSetId(flashcardId)]);
    return flashcard?.isOfficial ? undefined : flashcard?.id;
  }
}
