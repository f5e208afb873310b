import { type Infer, read } from "@/api/responseReaders";
import { MyContentSectionsStore } from "@/core/stores/reloadFlags";
import type { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import { TABLES } from "@/database/schema/TABLES";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessUserList } from "../requests/ApiAccessList";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";

const readSubscription = read.record(
  { id: read.number, subscribed: read.flag },
  { last_action_date: read.number, favorite: read.number },
);
const readResponse = read.record({}, { actions: read.list(readSubscription) });
type Subscription = Infer<typeof readSubscription>;

type Edits = readonly [kind: string, isListKind: boolean, list: string];

/** Arguments for `OfflineContentFetcher` that select the changes to favorite sets. */
const EDITS: Edits = ["flashcard", false, "favorite"];
/** Arguments that select the edits to the sets themselves, which `FlashcardListSyncUnit` sends. */
const SET_EDITS: Edits = ["flashcard", false, "now-learning"];

/** Syncs which flashcard sets the learner has subscribed to, and which of them are favorites. */
export class UserFlashcardSyncUnit extends AbstractParentSyncUnit {
  protected override syncUnit = SyncUnit.USER_FLASHCARD;

  constructor(
    dates: SyncDatesManger,
    private readonly changeLog: OfflineContentFetcher,
    private readonly saver: UserFlashcardSaver,
  ) {
    super(dates);
  }

  protected override async proceed(): Promise<void> {
    const request = ApiAccessUserList.updateUserFlashcardsRequest(
      this.lastSyncedTimestamp,
      await this.changeLog.getContent(...EDITS),
    );
    await this.exchange(request, readResponse, async ({ actions }) => {
      const edited = await this.getEditedIds(EDITS);
      // Keep a set that was deleted on another device if it has unsent edits: they will restore it
      // on the server.
      const kept = await this.getEditedIds(SET_EDITS);
      const isNews = ({ id, subscribed }: Subscription) =>
        !edited.has(id) && (subscribed || !kept.has(id));
      await this.saver.saveFromServer({ actions: actions?.filter(isNews) });
      await this.changeLog.clearContent(EDITS[0]);
      if (actions?.length)
        this.afterSaving(() => MyContentSectionsStore.getState().touch("flashcards"));
    });
  }

  private async getEditedIds(edits: Edits): Promise<Set<number>> {
    const newer = await this.changeLog.getNewContent(...edits);
    return new Set(newer.map(({ id }) => id));
  }
}

/** Saves which flashcard sets the learner has subscribed to. */
export class UserFlashcardSaver {
  constructor(
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  async saveFromServer({ actions = [] }: Infer<typeof readResponse>): Promise<void> {
    const ended = actions.filter(({ subscribed }) => !subscribed);
    await this.removeHelper.removeWithIDs(
      TABLES.USER_FLASHCARD,
      ended.map(({ id }) => id),
    );
    await this.insertHelper.insertWithMap(
      TABLES.USER_FLASHCARD,
      {
        id: "pk",
        subscribed: "is_subscribed",
        last_action_date: "date_subscribe",
        favorite: "is_favorite",
      },
      actions.filter(({ subscribed }) => subscribed),
    );
  }
}
