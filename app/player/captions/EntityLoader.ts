import { ContentDownloader } from "@/content/downloads/ContentDownloader";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { ContentType } from "@/database/content/ContentType";
import { FluencyFetcher } from "@/database/fluency/FluencyFetcher";
import { forOpenRows } from "@/database/learnerAndPair";
import { FIELDS } from "@/database/schema/FIELDS";
import { TABLES } from "@/database/schema/TABLES";
import { WordSaver } from "@/database/words/WordSaver";
import { CaptionSaver, type FullCaption } from "@/sync/content/CaptionSaver";
import { inTransaction } from "@/sync/inTransaction";
import { CaptionsLoader } from "./CaptionsLoader";

const DURATION_WHEN_UNKNOWN = 99_999_999;

/** The captions of contents with their words: from the device, once the server has sent them. */
export class EntityLoader {
  private onContentReloaded = () => {};

  /** Called when the server had to send the content's record, too. */
  setOnContentReloadedListener(listener: () => void): this {
    this.onContentReloaded = listener;
    return this;
  }

  /** Those of the part that is played, in their order. */
  async loadContentCaptions(content?: ContentType, isWithWords = true): Promise<CaptionType[]> {
    if (!content?.id) return [];
    if (!content.downloaded) await this.downloadContent(content);
    const start = content.startPosition ?? 0;
    const stop = start + (content.duration ?? DURATION_WHEN_UNKNOWN);
    return new CaptionsFetcher().loadContentCaptions(content.id, start, stop, isWithWords);
  }

  /** The captions to review that aren't complete on the device. */
  async loadRFRCaptions(): Promise<CaptionType[]> {
    const due = await new FluencyFetcher().fetchDueFluency("captions");
    const ids = due.flatMap(({ captionId }) => captionId || []);
    if (ids.length === 0) return [];
    return this.downloadCaptions(await new CaptionsFetcher().fetchNotDownloadedCaptionsIDs(ids));
  }

  downloadCaptions(ids: readonly number[]): Promise<CaptionType[]> {
    return new CaptionsLoader().loadCaptions(ids, { withWords: true });
  }

  private async downloadContent(content: ContentType): Promise<void> {
    const captions = await forOpenRows(this.requestCaptions(content.id));
    await inTransaction(async ({ inserter, remover, updater }) => {
      const saver = new CaptionSaver(new CaptionsFetcher(), inserter, remover);
      await saver.saveFromServer(captions, new WordSaver(inserter, remover));
      const isContent = { text: `${FIELDS.ID} = ?`, values: [content.id] };
      await updater.updateTableWithFieldsData(
        TABLES.CONTENT,
        [FIELDS.CAPTIONS_DOWNLOADED],
        [1],
        [isContent],
      );
    });
    content.downloaded = 1;
  }

  private async requestCaptions(contentId: number): Promise<FullCaption[]> {
    const downloader = new ContentDownloader();
    const known = await downloader.downloadContentCaptions(contentId);
    if (known?.success && known.captions) return known.captions;
    LogFactory.getOuter().warning(
      `Content ${contentId} has no captions in the database. Asking the server for all of it.`,
      [LogTag.PLAYER],
    );
    await downloader.downloadContent(contentId);
    const ids = await new CaptionsFetcher().loadContentCaptionsIDs(contentId);
    if (ids.length === 0) return [];
    const answer = await downloader.downloadCaptions(ids);
    if (!answer?.success || !answer.captions) throw "Incorrect captions data format.";
    this.onContentReloaded();
    return answer.captions;
  }
}
