import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { User } from "@/core/session/User";
import { EntityType } from "@/core/shared/EntityType";
import { LogTag } from "@/core/shared/LogTag";
import { OfflineTrackType } from "@/database/changeLog/OfflineDataManager";
import type { Entity } from "@/database/entities/Entity";
import { FlashcardsFetcher } from "@/database/flashcards/FlashcardsFetcher";
import { SystemFlashcardsRefresher } from "@/database/review/SystemFlashcardsRefresher";
import { FlashcardSaver } from "@/sync/flashcards/FlashcardSaver";
import { inTransaction } from "@/sync/inTransaction";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";
import { VocabSaver } from "@/sync/vocabulary/VocabSaver";

/** What a word becomes that leaves one of the lists that every learner has. */
const STATES_AFTERWARDS = {
  [EntityType.VOCAB]: { isVisible: false },
  [EntityType.ALREADY_KNOWN]: { isVisible: true },
  [EntityType.RFR]: { isVisible: true, isAlreadyKnown: true, isAddedByUser: true },
};
type CommonList = keyof typeof STATES_AFTERWARDS;

const isCommonList = (type: EntityType): type is CommonList => type in STATES_AFTERWARDS;

/** Takes things out of the learner's lists. */
export class DeleteManager {
  constructor(private readonly userId = User.getCurrent().id) {}

  async deleteDefinitionFromEntity(entity: Entity, definitionId: number): Promise<void> {
    const { type } = entity;
    if (isCommonList(type)) await this.changeState(type, definitionId);
    else if (type === EntityType.FLASHCARD && !entity.getIsOfficial())
      await this.removeFromOwnSet(entity.getId(), definitionId);
    else new ErrorManager(`Unsupported deletion entity type: ${entity.getTag()}`).log();
    inBackground(syncWords(), [LogTag.SYNC]);
  }

  private async changeState(list: CommonList, definitionId: number): Promise<void> {
    const change = { definitionId, userId: this.userId, ...STATES_AFTERWARDS[list] };
    await inTransaction(() => new VocabSaver().write(change));
    await new SystemFlashcardsRefresher().refresh();
  }

  /** The server gets the set whole: also without a word it counts as added. */
  private removeFromOwnSet(flashcardId: number, definitionId: number): Promise<void> {
    return inTransaction(async ({ inserter, remover, updater, track }) => {
      const saver = new FlashcardSaver(inserter, remover, updater);
      await saver.removeDefinition(flashcardId, definitionId);
      const count = await new FlashcardsFetcher().getFlashcardsWordsCount([flashcardId]);
      await saver.updateWordsCount(flashcardId, count);
      await track(OfflineTrackType.REFRESH_USER_FLASHCARD, { flashcardId, isAdd: true });
    });
  }
}

async function syncWords(): Promise<void> {
  const sync = SynchronizeManager.getInstance();
  for (const unit of [SyncUnit.VOCAB, SyncUnit.LIST_FLASHCARDS, SyncUnit.USER_FLASHCARD])
    await sync.syncUnit(unit);
}
