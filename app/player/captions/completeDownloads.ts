import { DownloadStateStore } from "@/core/stores/DownloadStateStore";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { EntityLoader } from "./EntityLoader";

/**
 * Downloads the missing times and words of captions in downloaded items, so that these play
 * offline. After editors have changed an item, the sync replaces its captions without times and
 * words. Other items load these when they are played.
 */
export async function completeDownloads(): Promise<void> {
  for (const [tag, { downloaded }] of Object.entries(DownloadStateStore.getState().data)) {
    const content = downloaded ? (await EntityCreator.getByTag(tag))?.content : undefined;
    if (content && !content.downloaded)
      await new EntityLoader().loadContentCaptions(content, false);
  }
}
