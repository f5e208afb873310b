/*
 * Touches the "courses" section in the store of list sections.
 */
import { ListSectionsStore } from "@/core/stores/reloadFlags";

export class CoursesListRefresherSyncListener {
  run(): void {
    ListSectionsStore.getState().touch("courses");
  }
}
