import { ErrorManager } from "@/api/ErrorManager";
import { LogTag } from "@/core/shared/LogTag";
import { SearchCacheFlusher } from "../searchCache/SearchCacheFlusher";

interface ContentLists {
  actions: { browse: readonly unknown[] };
}

export class SearchCacheRefresherSyncListener {
  /** The search goes on with what it has until the tables are gone. */
  run(answer?: ContentLists): void {
    if (!answer?.actions.browse.length) return;
    new SearchCacheFlusher()
      .flush()
      .catch((error) => void new ErrorManager(error).log([LogTag.SYNC]));
  }
}
