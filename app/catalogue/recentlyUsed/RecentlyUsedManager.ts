import { DateManager } from "@/core/helpers/DateManager";
import { EntityType } from "@/core/shared/EntityType";
import { OfflineTrackType } from "@/core/shared/OfflineTrackType";
import { MyContentSectionsStore } from "@/core/stores/MyContentSectionsStore";
import { OfflineDataManager } from "@/database/changeLog/OfflineDataManager";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { TABLES } from "@/database/schema/TABLES";
import { inTransaction } from "@/sync/inTransaction";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";

/** The videos and audios that the learner started, the latest first. Other items aren't listed. */
export class RecentlyUsedManager {
  private readonly changeLog = new OfflineDataManager();

  add(tag: string): Promise<void> {
    return this.change(tag, true, async (id) => {
      const row = [id, new DateManager().currentTimestamp()];
      const inserter = await DatabaseToolsFactory.getInserter();
      await inserter.insertFields(TABLES.LEARNING, ["pk", "adddate"], [row]);
    });
  }

  /** Favourites stand in the same rows: it ceases to be one, too. */
  delete(tag: string): Promise<void> {
    return this.change(tag, false, async (id) => {
      const remover = await DatabaseToolsFactory.getRemover();
      await remover.removeWithIDs(TABLES.LEARNING, [id]);
    });
  }

  syncWithServer(): Promise<void> {
    return SynchronizeManager.getInstance().syncUnit(SyncUnit.LIST_CONTENT);
  }

  private async change(tag: string, isAdd: boolean, write: (id: number) => Promise<void>) {
    const [type, id] = EntityInformer.typeIdByTag(tag);
    if (id === undefined || (type !== EntityType.VIDEO && type !== EntityType.AUDIO)) return;
    await inTransaction(async () => {
      await write(id);
      await this.changeLog.track(OfflineTrackType.RECENTLY_USED, { id, type: "content", isAdd });
    });
    MyContentSectionsStore.getState().touch("recent");
    await this.syncWithServer();
  }
}
