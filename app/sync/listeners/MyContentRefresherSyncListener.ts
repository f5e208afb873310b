import { MyContentSectionsStore } from "@/core/stores/MyContentSectionsStore";

export class MyContentRefresherSyncListener {
  run(): void {
    MyContentSectionsStore.getState().touch("recent");
  }
}
