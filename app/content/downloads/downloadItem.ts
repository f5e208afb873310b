/*
 * Runs a full download and mirrors its progress in `DownloadStateStore` under the item's tag.
 */
import { ErrorManager } from "@/api/ErrorManager";
import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { DownloadStateStore } from "@/core/stores/DownloadStateStore";
import { MyContentSectionsStore } from "@/core/stores/reloadFlags";
import { watchOpenRows } from "@/database/learnerAndPair";
import { ContentDownloader } from "./ContentDownloader";

/** Downloads an item and shows errors to the learner. Continues if the page is closed. */
export async function downloadItem(tag: string): Promise<void> {
  const { data, setData } = DownloadStateStore.getState();
  // Two runs for one item would write to the same recording.
  if (data[tag]?.inProgress) return;
  // Has to start before the first `await`, or a change during the download could be missed.
  const isLeft = watchOpenRows();
  const finish = (downloaded: boolean) => setData({ [tag]: { inProgress: false, downloaded } });

  setData({ [tag]: { inProgress: true, downloaded: false } });
  try {
    await new ContentDownloader().downloadFullData(tag);
    if (isLeft()) return;
    finish(true);
    MyContentSectionsStore.getState().touch("downloaded");
  } catch (error) {
    const problem = new ErrorManager(error).log();
    // The error is logged in any case, but state and message are skipped, as after a success.
    if (isLeft()) return;
    finish(false);
    problem.showToUser(DefaultMessages.serverIssue());
  }
}
