import { inBackground } from "@/api/inBackground";
import type { Infer } from "@/api/responseReaders";
import { LogTag } from "@/core/shared/LogTag";
import type { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import type { VocabFetcher } from "@/database/vocabulary/VocabFetcher";
import type { VocabType } from "@/database/vocabulary/VocabType";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessUserData } from "../requests/ApiAccessUserData";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { readVocab, type VocabSaver } from "./VocabSaver";

type Words = NonNullable<Infer<typeof readVocab>["vocab"]>;

interface VocabSyncTools {
  insertHelper: DatabaseInsertHelper;
  saver: VocabSaver;
  systemFlashcardsRefresher: SystemFlashcardsRefresher;
  userId: number;
  vocabFetcher: VocabFetcher;
}

const toServer = (row: VocabType) => ({
  content_id: row.contentId,
  caption_id: row.captionId,
  definition_id: row.definitionId,
  date_added: row.addDate,
  is_visible: row.isVisible,
  added_by_user: row.isAddedByUser,
  is_already_known: row.isAlreadyKnown,
});

const datesOf = (rows: readonly VocabType[]) =>
  new Map(rows.map((row) => [row.definitionId, row.addDate]));

/**
 * Whether a quiz may have added the word. Quizzes add every word that isn't in the vocabulary yet.
 * If the server already has the word, the server's data replaces this row.
 */
const isFromQuiz = (row: VocabType) =>
  row.contentId === null && row.isVisible === 1 && !row.isAlreadyKnown;

/** Syncs the learner's words. Those that have changed since the last sync are sent. */
export class VocabSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.VOCAB;

  constructor(
    dates: SyncDatesManger,
    private readonly tools: VocabSyncTools,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    let words = await this.fetchChanged();
    if (!this.lastSyncedTimestamp && words.length) {
      // Before the first sync, this device doesn't know which words the learner has, so fetch them
      // before sending any.
      const response = await this.tell([], []);
      if (!this.isCompletedSuccess) return;
      const told = new Map(response.map((word) => [word.definition_id, word.date_added]));
      words = await this.fetchChanged();
      const own = words.filter((row) => told.get(row.definitionId) !== row.addDate);
      await this.tell(own, words);
    } else await this.tell(words, words);
  }

  /**
   * Sends `words`, and returns the words that were saved from the response. Rows that have changed
   * since `known` was read are kept, unless a quiz may have added them.
   */
  private async tell(words: readonly VocabType[], known: readonly VocabType[]) {
    const { insertHelper, saver, systemFlashcardsRefresher, userId } = this.tools;
    let saved: Words = [];
    const request = ApiAccessUserData.updateVocabRequest(
      this.lastSyncedTimestamp,
      words.map(toServer),
    );
    await this.exchange(request, readVocab, async (response) => {
      const unsent = this.findNew(known, await this.fetchChanged());
      this.keepDate(unsent.size > 0);
      const isWelcome = ({ definition_id: id }: Words[number]) => {
        const row = unsent.get(id);
        return !row || isFromQuiz(row);
      };
      const { vocab = [] } = response;
      saved = unsent.size ? vocab.filter(isWelcome) : vocab;
      await saver.saveFromServer(userId, { vocab: saved }, insertHelper);
      this.afterSaving(() => inBackground(systemFlashcardsRefresher.refresh(), [LogTag.SYNC]));
    });
    return saved;
  }

  private fetchChanged(): Promise<VocabType[]> {
    return this.tools.vocabFetcher.fetchFromDate(this.tools.userId, this.lastSyncedTimestamp);
  }

  /**
   * Returns the words that have changed since the request, by definition ID. The response must not
   * undo these changes.
   */
  private findNew(known: readonly VocabType[], now: readonly VocabType[]): Map<number, VocabType> {
    const dates = datesOf(known);
    const changed = now.filter((row) => dates.get(row.definitionId) !== row.addDate);
    return new Map(changed.map((row) => [row.definitionId, row]));
  }
}
