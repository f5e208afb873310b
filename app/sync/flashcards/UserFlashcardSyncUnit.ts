import type { OfflineContentFetcher } from "@/database/changeLog/OfflineContentFetcher";
import type { SyncDatesManger } from "../dates/SyncDatesManger";
import { ApiAccessUserList } from "../requests/ApiAccessUserList";
import { SyncUnit } from "../SyncUnit";
import { AbstractParentSyncUnit } from "../units/AbstractParentSyncUnit";
import type { UserFlashcardSaver, UserFlashcardsAnswer } from "./UserFlashcardSaver";

/** Sets put among the favourites, or taken out of them. */
const EDITS = ["flashcard", false, "favorite"] as const;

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
      const newer = await this.changeLog.getNewContent(...EDITS);
      const edited = new Set(newer.map(({ id }) => id));
      await this.saver.saveFromServer({ actions: actions?.filter(({ id }) => !edited.has(id)) });
      await this.changeLog.clearContent(EDITS[0], this.lastSyncedTimestamp);
    });
  }
}
