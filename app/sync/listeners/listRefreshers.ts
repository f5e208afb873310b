/*
 * Three listeners that touch sections in the reload stores. They hold no state and take no data
 * from the sync, so they can run repeatedly.
 */
import { ListSectionsStore, MyContentSectionsStore } from "@/core/stores/reloadFlags";

export class CoursesListRefresherSyncListener {
  run(): void {
    ListSectionsStore.getState().touch("courses");
  }
}

export class ExploreListRefresherSyncListener {
  run(): void {
    ListSectionsStore.getState().touch("explore");
    MyContentSectionsStore.getState().touch("recent");
  }
}

export class MyContentRefresherSyncListener {
  run(): void {
    MyContentSectionsStore.getState().touch("recent");
  }
}
