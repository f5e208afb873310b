import { ErrorManager } from "@/api/ErrorManager";
import { User } from "@/core/session/User";
import { DownloadStateStore } from "@/core/stores/DownloadStateStore";
import { MyContentSectionsStore } from "@/core/stores/MyContentSectionsStore";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { ContentDownloader } from "./ContentDownloader";

const whereabouts = () => `${User.getCurrent().id} ${LanguageFactory.getCurrent().code}`;

/** Takes an item along, as the learner sees it; it goes on when the page is left. */
export async function downloadItem(tag: string): Promise<void> {
  const { data, setData } = DownloadStateStore.getState();
  if (data[tag]?.inProgress) return;
  const start = whereabouts();
  const finish = (downloaded: boolean) => setData({ [tag]: { inProgress: false, downloaded } });

  setData({ [tag]: { inProgress: true, downloaded: false } });
  try {
    await new ContentDownloader().downloadFullData(tag);
    if (whereabouts() !== start) return;
    finish(true);
    MyContentSectionsStore.getState().touch("downloaded");
  } catch (error) {
    const problem = new ErrorManager(error).log();
    if (whereabouts() !== start) return;
    finish(false);
    problem.showToUser(_("Server issue. Please shake your device to contact us."));
  }
}
