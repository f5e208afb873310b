/*
 * Touches the "explore" list and the "recent" section of the learner's content.
 */
import { ListSectionsStore, MyContentSectionsStore } from "@/core/stores/reloadFlags";

export class ExploreListRefresherSyncListener {
  run(): void {
    ListSectionsStore.getState().touch("explore");
    MyContentSectionsStore.getState().touch("recent");
  }
}
