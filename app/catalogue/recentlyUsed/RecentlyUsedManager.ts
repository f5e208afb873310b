import { inBackground } from "@/api/inBackground";
import { DateManager } from "@/core/helpers/DateManager";
import { EntityType } from "@/core/shared/EntityType";
import { LogTag } from "@/core/shared/LogTag";
import { MyContentSectionsStore } from "@/core/stores/reloadFlags";
import { OfflineTrackType } from "@/database/changeLog/OfflineDataManager";
import { EntityInformer } from "@/database/entities/EntityInformer";
import { TABLES } from "@/database/schema/TABLES";
import { LearningContentSaver } from "@/sync/content/LearningContentSaver";
import { type EditTools, inTransaction } from "@/sync/inTransaction";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";

/** A removal with this date applies to every item, even if a device's clock was ahead. */
const WHENEVER = Number.MAX_SAFE_INTEGER;

/** Manages the list of videos and audio that the learner has started. Other items are ignored. */
export class RecentlyUsedManager {
  add(tag: string): Promise<void> {
    return this.change(tag, true, async ({ inserter }, id) => {
      const row = [id, new DateManager().currentTimestamp()];
      await inserter.insertFields(TABLES.LEARNING, ["pk", "adddate"], [row]);
    });
  }

  delete(tag: string): Promise<void> {
    return this.change(tag, false, ({ inserter, remover }, id) =>
      new LearningContentSaver(inserter, remover).removeNowLearning([[id, WHENEVER]]),
    );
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
    inBackground(this.syncWithServer(), [LogTag.SYNC]);
  }
}
