import type { OfflineListType } from "@/database/changeLog/changeLogQueries";
import type { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import type { FlashcardsFetcher } from "@/database/flashcards/FlashcardsFetcher";
import { noteSetNumber } from "@/database/flashcards/setNumbers";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { betweenTransactions } from "../inTransaction";
import { ApiAccessList } from "../requests/ApiAccessList";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import { outdateAnswers } from "../units/newestAnswers";
import { type FlashcardSaver, readFlashcardList } from "./FlashcardSaver";

/** Changes of the sets themselves. */
const EDITS = ["flashcard", false, "now-learning"] as const;

/** The learner may go on with a set that came back after its deletion: then it stays. */
function idsOfDeleted(edits: readonly OfflineListType[]): number[] {
  const isLast = ({ id, date }: OfflineListType) =>
    !edits.some((other) => other.id === id && other.date > date);
  return edits.filter((edit) => !edit.flag && isLast(edit)).map(({ id }) => id);
}

/** The service's flashcard sets and the learner's own. */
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
   * The server keeps a set as it hears it last. So it is asked first what it has heard from other devices,
   * and the words that were changed here go to it on top of that.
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
    await this.exchange(request, readFlashcardList, async (answer) => {
      const unsent = await this.changeLog.getNewContent(...EDITS);
      await this.changeLog.clearContent(EDITS[0]);
      // One that hasn't heard of them may still tell that an edited set was deleted elsewhere before.
      if (sets.length) outdateAnswers(SyncUnit.USER_FLASHCARD, this.place.language);
      // An answer that was being saved while the learner deleted a set may have brought it back.
      await this.saver.removeFlashcards(idsOfDeleted([...sent, ...unsent]));
      await this.saver.saveFromServer(answer, unsent);
      this.afterSaving(() => {
        for (const { alias, id } of answer.actions.user) if (alias) noteSetNumber(alias, id);
      });
      for (const listener of this.listeners) this.afterSaving(() => listener.run());
    });
  }

  private async readEdits() {
    const sent = await this.changeLog.getContent(...EDITS);
    return { sent, sets: await this.fetcher.getPreparedFlashcardsToSync(sent) };
  }
}
