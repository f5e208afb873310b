import { DateManager } from "@/core/helpers/DateManager";
import { EntityType } from "@/core/shared/EntityType";
import { OfflineTrackType } from "@/core/shared/OfflineTrackType";
import { MyContentSectionsStore } from "@/core/stores/MyContentSectionsStore";
import type { DatabaseTools } from "@/database/DatabaseToolsFactory";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { TABLES } from "@/database/schema/TABLES";
import { inTransaction } from "@/sync/inTransaction";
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

  /** Favourites stand in the same rows: it ceases to be one, too. */
  delete(tag: string): Promise<void> {
    return this.change(tag, false, ({ remover }, id) =>
      remover.removeWithIDs(TABLES.LEARNING, [id]),
    );
  }

  syncWithServer(): Promise<void> {
    return SynchronizeManager.getInstance().syncUnit(SyncUnit.LIST_CONTENT);
  }

  private async change(
    tag: string,
    isAdd: boolean,
    write: (tools: DatabaseTools, id: number) => Promise<void>,
  ) {
    const [type, id] = EntityInformer.typeIdByTag(tag);
    if (id === undefined || (type !== EntityType.VIDEO && type !== EntityType.AUDIO)) return;
    await inTransaction(async ({ track, ...tools }) => {
      await write(tools, id);
      await track(OfflineTrackType.RECENTLY_USED, { id, type: "content", isAdd });
    });
    MyContentSectionsStore.getState().touch("recent");
    await this.syncWithServer();
  }
}
