import type { OfflineListType } from "@/database/changeLog/changeLogQueries";
import type { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import type { FlashcardsFetcher } from "@/database/flashcards/FlashcardsFetcher";
import { noteSetNumber } from "@/database/flashcards/setNumbers";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { betweenTransactions } from "../inTransaction";
import { ApiAccessList } from "../requests/ApiAccessList";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { invalidateResponses } from "../units/responseOrder";
import { type FlashcardSaver, readFlashcardList } from "./FlashcardSaver";

/** Arguments for `OfflineContentFetcher` that select the edits to the sets themselves. */
const EDITS = ["flashcard", false, "now-learning"] as const;

/**
 * Returns the IDs of the sets whose last edit was their deletion. If a sync has restored a deleted
 * set and the learner has edited it since, the set is kept.
 */
function idsOfDeleted(edits: readonly OfflineListType[]): number[] {
  const isLast = ({ id, date }: OfflineListType) =>
    !edits.some((other) => other.id === id && other.date > date);
  return edits.filter((edit) => !edit.flag && isLast(edit)).map(({ id }) => id);
}

/** Syncs the official flashcard sets and the learner's own. */
export class FlashcardListSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.LIST_FLASHCARDS;

  constructor(
    dates: SyncDatesManger,
    private readonly changeLog: OfflineContentFetcher,
    private readonly fetcher: FlashcardsFetcher,
    private readonly saver: FlashcardSaver,
    private readonly listeners: readonly { run(): void }[],
  ) {
    super(dates);
  }

  /**
   * The server stores the last version of a set that it receives. So the changes of other devices
   * are fetched first, and the words that were changed here are sent on top of them.
   */
  protected override async proceed(): Promise<void> {
    const edits = await betweenTransactions(() => this.changeLog.getNewContent(...EDITS));
    if (edits.length) await this.tell([], []);
    if (!this.isCompletedSuccess) return;
    const { sent, sets } = await betweenTransactions(() => this.readEdits());
    await this.tell(sent, sets);
  }

  private async tell(sent: readonly OfflineListType[], sets: readonly object[]): Promise<void> {
    const request = ApiAccessList.getFlashcardsRequest(
      sets,
      this.lastSyncedTimestamp,
      await this.getLastBrowseSyncDate(),
    );
    await this.exchange(request, readFlashcardList, async (response) => {
      const unsent = await this.changeLog.getNewContent(...EDITS);
      await this.changeLog.clearContent(EDITS[0]);
      // Ignore the responses to earlier `USER_FLASHCARD` requests: they may still contain the
      // deletion of a set that these edits have restored on the server.
      if (sets.length) invalidateResponses(SyncUnit.USER_FLASHCARD, this.target.language);
      // Repeat the learner's deletions: a response that was being saved at the same time may have
      // restored the sets.
      await this.saver.removeFlashcards(idsOfDeleted([...sent, ...unsent]));
      await this.saver.saveFromServer(response, unsent);
      this.afterSaving(() => {
        for (const { alias, id } of response.actions.user) if (alias) noteSetNumber(alias, id);
      });
      for (const listener of this.listeners) this.afterSaving(() => listener.run());
    });
  }

  private async readEdits() {
    const sent = await this.changeLog.getContent(...EDITS);
    return { sent, sets: await this.fetcher.getPreparedFlashcardsToSync(sent) };
  }
}
