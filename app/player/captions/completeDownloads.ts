import { DownloadStateStore } from "@/core/stores/DownloadStateStore";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { EntityLoader } from "./EntityLoader";

/**
 * Downloads missing times and words of captions, so that downloaded items play offline. A sync
 * removes the times and words of an item that editors have changed.
 */
export async function completeDownloads(): Promise<void> {
  for (const [tag, { downloaded }] of Object.entries(DownloadStateStore.getState().data)) {
    const content = downloaded ? (await EntityCreator.getByTag(tag))?.content : undefined;
    if (content && !content.downloaded)
      await new EntityLoader().loadContentCaptions(content, false);
  }
}
