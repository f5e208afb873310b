/*
 * Touches the "recent" section of the learner's own content.
 */
import { MyContentSectionsStore } from "@/core/stores/reloadFlags";

export class MyContentRefresherSyncListener {
  run(): void {
    MyContentSectionsStore.getState().touch("recent");
  }
}
