import { ListSectionsStore } from "@/core/stores/ListSectionsStore";
import { MyContentSectionsStore } from "@/core/stores/MyContentSectionsStore";

export class ExploreListRefresherSyncListener {
  run(): void {
    ListSectionsStore.getState().touch("explore");
    MyContentSectionsStore.getState().touch("recent");
  }
}
