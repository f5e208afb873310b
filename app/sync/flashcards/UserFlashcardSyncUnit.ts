import type { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessUserList } from "../requests/ApiAccessUserList";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { Subscription, UserFlashcardSaver, UserFlashcardsAnswer } from "./UserFlashcardSaver";

type Edits = readonly [kind: string, isListKind: boolean, list: string];

/** Sets put among the favourites, or taken out of them. */
const EDITS: Edits = ["flashcard", false, "favorite"];
/** Changes of the sets themselves, which go with the list of sets. */
const SET_EDITS: Edits = ["flashcard", false, "now-learning"];

/** The learner's subscriptions to sets, with the favourites among them. */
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
    const request = ApiAccessUserList.updateUserFlashcardsRequest<UserFlashcardsAnswer>(
      this.lastSyncedTimestamp,
      await this.changeLog.getContent(...EDITS),
    );
    await this.exchange(request, async ({ actions }) => {
      const edited = await this.getEditedIds(EDITS);
      // A set that was deleted elsewhere comes back with what the learner has changed in it here.
      const kept = await this.getEditedIds(SET_EDITS);
      const isNews = ({ id, subscribed }: Subscription) =>
        !edited.has(id) && (subscribed || !kept.has(id));
      await this.saver.saveFromServer({ actions: actions?.filter(isNews) });
      await this.changeLog.clearContent(EDITS[0], this.lastSyncedTimestamp);
    });
  }

  private async getEditedIds(edits: Edits): Promise<Set<number>> {
    const newer = await this.changeLog.getNewContent(...edits);
    return new Set(newer.map(({ id }) => id));
  }
}
