import { inBackground } from "@/api/inBackground";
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

/** The time of a word's last change says whether it has to go to the server. */
export class VocabSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.VOCAB;

  constructor(
    dates: SyncDatesManger,
    private readonly tools: VocabSyncTools,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const { insertHelper, saver, systemFlashcardsRefresher, userId } = this.tools;
    const sent = await this.fetchChanged();
    const request = ApiAccessUserData.updateVocabRequest(
      this.lastSyncedTimestamp,
      sent.map(toServer),
    );
    await this.exchange(request, readVocab, async (answer) => {
      const unsent = this.findNew(sent, await this.fetchChanged());
      if (unsent.size) this.keepDate();
      const vocab = answer.vocab?.filter((word) => !unsent.has(word.definition_id));
      await saver.saveFromServer(userId, { vocab }, insertHelper);
      this.afterSaving(() => inBackground(systemFlashcardsRefresher.refresh(), [LogTag.SYNC]));
    });
  }

  private fetchChanged(): Promise<VocabType[]> {
    return this.tools.vocabFetcher.fetchFromDate(this.tools.userId, this.lastSyncedTimestamp);
  }

  /** The learner was faster than the server: an older answer must not undo these words. */
  private findNew(sent: readonly VocabType[], now: readonly VocabType[]): Set<number> {
    const known = new Map(sent.map((row) => [row.definitionId, row.addDate]));
    const changed = now.filter((row) => known.get(row.definitionId) !== row.addDate);
    return new Set(changed.map((row) => row.definitionId));
  }
}
