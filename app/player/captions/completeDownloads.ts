import { DownloadStateStore } from "@/core/stores/DownloadStateStore";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { EntityLoader } from "./EntityLoader";

/**
 * Captions that editors have changed come without their times and words, and get them when they are
 * played. What the learner took along may be played where there is no network.
 */
export async function completeDownloads(): Promise<void> {
  for (const [tag, { downloaded }] of Object.entries(DownloadStateStore.getState().data)) {
    const content = downloaded ? (await EntityCreator.getByTag(tag))?.content : undefined;
    if (content && !content.downloaded)
      await new EntityLoader().loadContentCaptions(content, false);
  }
}
