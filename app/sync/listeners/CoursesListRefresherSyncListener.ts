import { ListSectionsStore } from "@/core/stores/ListSectionsStore";

export class CoursesListRefresherSyncListener {
  run(): void {
    ListSectionsStore.getState().touch("courses");
  }
}
