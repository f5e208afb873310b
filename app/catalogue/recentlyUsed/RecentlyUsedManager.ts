import { DateManager } from "@/core/helpers/DateManager";
import { EntityType } from "@/core/shared/EntityType";
import { MyContentSectionsStore } from "@/core/stores/reloadFlags";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { OfflineTrackType } from "@/database/changeLog/OfflineDataManager";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { TABLES } from "@/database/schema/TABLES";
import { type EditTools, inTransaction } from "@/sync/inTransaction";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";

/** The videos and audios that the learner started, the latest first. Other items aren't listed. */
export class RecentlyUsedManager {
  add(tag: string): Promise<void> {
    return this.change(tag, true, async ({ inserter }, id) => {
      const row = [id, new DateManager().currentTimestamp()];
      await inserter.insertFields(TABLES.LEARNING, ["pk", "adddate"], [row]);
    });
  }

  /** Favourites stand in the same rows: it ceases to be one, too, and the server must hear of both. */
  delete(tag: string): Promise<void> {
    return this.change(tag, false, async ({ remover, track }, id) => {
      const isFavorite = await CurrentDatabase.getValue(
        `SELECT isfavorite FROM ${TABLES.LEARNING} WHERE pk = ?`,
        [id],
      );
      await remover.removeWithIDs(TABLES.LEARNING, [id]);
      if (isFavorite) await track(OfflineTrackType.FAVORITE, { id, type: "content", isAdd: false });
    });
  }

  syncWithServer(): Promise<void> {
    return SynchronizeManager.getInstance().syncUnit(SyncUnit.LIST_CONTENT);
  }

  private async change(
    tag: string,
    isAdd: boolean,
    write: (tools: EditTools, id: number) => Promise<void>,
  ) {
    const [type, id] = EntityInformer.typeIdByTag(tag);
    if (id === undefined || (type !== EntityType.VIDEO && type !== EntityType.AUDIO)) return;
    await inTransaction(async (tools) => {
      await write(tools, id);
      await tools.track(OfflineTrackType.RECENTLY_USED, { id, type: "content", isAdd });
    });
    MyContentSectionsStore.getState().touch("recent");
    await this.syncWithServer();
  }
}
