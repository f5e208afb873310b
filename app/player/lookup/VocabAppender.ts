import { inBackground } from "@/api/inBackground";
import { User } from "@/core/session/User";
import { LogTag } from "@/core/shared/LogTag";
import { VocabAddedStore } from "@/core/stores/VocabAddedStore";
import { OfflineConnectionSaver } from "@/database/changeLog/OfflineConnectionSaver";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { VocabFetcher } from "@/database/vocabulary/VocabFetcher";
import type { VocabType } from "@/database/vocabulary/VocabType";
import { inTransaction } from "@/sync/inTransaction";
import { VocabSaver } from "@/sync/vocabulary/VocabSaver";

/** The result of adding a word that the learner has looked up. */
export enum ToastStatus {
  ADDED = 0,
  NOT_PLAYABLE = 1,
  WAS_EXIST_BEFORE = 2,
}

type WordState = Partial<
  Pick<VocabType, "contentId" | "captionId"> &
    Record<"isVisible" | "isAlreadyKnown" | "isAddedByUser", boolean>
>;

const HIDDEN: WordState = { isVisible: false };

const stateOf = (row: VocabType): WordState => ({
  contentId: row.contentId,
  captionId: row.captionId,
  isVisible: Boolean(row.isVisible),
  isAlreadyKnown: Boolean(row.isAlreadyKnown),
  isAddedByUser: Boolean(row.isAddedByUser),
});

/** Adds a looked-up word to the learner's vocabulary, or removes it again. */
export class VocabAppender {
  private before = HIDDEN;
  private readonly fetcher = new VocabFetcher();
  private readonly saver = new VocabSaver();

  constructor(
    private readonly definitionId: number,
    private readonly userId = User.getCurrent().id,
  ) {}

  async add(contentId: number): Promise<ToastStatus> {
    const { definitionId, userId, fetcher, saver } = this;
    if (!(await saver.isDefinitionPlayable(definitionId))) return ToastStatus.NOT_PLAYABLE;
    if (await fetcher.isDefinitionExistsInVocab(definitionId, userId, contentId))
      return ToastStatus.WAS_EXIST_BEFORE;
    const row = await fetcher.fetchVocabByDefinition(userId, definitionId);
    if (row) this.before = stateOf(row);
    await this.write({ contentId });
    VocabAddedStore.getState().setVocabData({ [contentId]: definitionId });
    return ToastStatus.ADDED;
  }

  /**
   * Restores the state before `add`: the word may have been known already, or added from another
   * item. Returns true if the word is still in the vocabulary.
   */
  async undo(): Promise<boolean> {
    const { isVisible = false, isAlreadyKnown = false } = this.before;
    await this.takeBack(this.before);
    return isVisible && !isAlreadyKnown;
  }

  async remove(): Promise<boolean> {
    await this.takeBack(HIDDEN);
    return false;
  }

  private async takeBack(state: WordState): Promise<void> {
    await this.write(state);
    VocabAddedStore.getState().removeVocabDataByValue(this.definitionId);
  }

  private async write(state: WordState): Promise<void> {
    const { definitionId, userId } = this;
    await inTransaction(async () => {
      const rowId = await this.saver.write({ definitionId, userId, ...state });
      await new OfflineConnectionSaver().add(rowId, "vocab");
    });
    // A word is either in the vocabulary or known, so both counts can change.
    const refresher = new SystemFlashcardsRefresher();
    inBackground(refresher.refreshVocabCount(), [LogTag.PLAYER]);
    inBackground(refresher.refreshAlreadyKnownCount(), [LogTag.PLAYER]);
  }
}
