import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { ListSectionsStore, MyContentSectionsStore } from "@/core/stores/reloadFlags";
import { SearchCacheFlusher } from "../searchCache/SearchCacheFlusher";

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

interface ContentLists {
  actions: { browse: readonly unknown[] };
}

export class SearchCacheRefresherSyncListener {
  /** The search goes on with what it has until the tables are gone. */
  run(answer?: ContentLists): void {
    if (!answer?.actions.browse.length) return;
    inBackground(new SearchCacheFlusher().flush(), [LogTag.SYNC]);
  }
}
