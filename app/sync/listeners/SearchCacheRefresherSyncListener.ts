import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { SearchCacheFlusher } from "../searchCache/SearchCacheFlusher";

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
