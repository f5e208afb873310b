/*
 * Returns the captions of an item from the database, after filling it from the server if the item
 * isn't marked as downloaded. The response, the words and the mark are stored in one transaction,
 * and the captions are then read for the played section only. If the server's first answer has no
 * usable captions, the whole item is downloaded and its captions are requested by ID. Captions due
 * for review take a separate path through `CaptionsLoader`.
 */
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

/**
 * Used as the length of a section without a duration, so that in practice it reaches to the end of
 * the item.
 */
const DURATION_WHEN_UNKNOWN = 99_999_999;

/** Loads captions with their words: from the server the first time, then from the device. */
export class EntityLoader {
  /**
   * Does nothing by default, so it can be called without a check.
   */
  private onContentReloaded = () => {};

  /** Calls `listener` if the whole item had to be downloaded again, not only its captions. */
  setOnContentReloadedListener(listener: () => void): this {
    this.onContentReloaded = listener;
    return this;
  }

  /** Returns the captions of the section that is played, in order. */
  async loadContentCaptions(content?: ContentType, isWithWords = true): Promise<CaptionType[]> {
    if (!content?.id) return [];
    if (!content.downloaded) await this.downloadContent(content);
    const start = content.startPosition ?? 0;
    // The duration is a length, but the fetcher needs an end: a start of 30 and a duration of 60
    // give 90.
    const stop = start + (content.duration ?? DURATION_WHEN_UNKNOWN);
    // `isWithWords` only affects this reading; a download stores the words in either case.
    return new CaptionsFetcher().loadContentCaptions(content.id, start, stop, isWithWords);
  }

  /** Downloads and returns the captions that are due for review but not complete on the device. */
  async loadRFRCaptions(): Promise<CaptionType[]> {
    const due = await new FluencyFetcher().fetchDueFluency("captions");
    // Entries without a caption ID become an empty list, which `flatMap` drops.
    const ids = due.flatMap(({ captionId }) => captionId || []);
    if (ids.length === 0) return [];
    // Captions that are already complete are left out of the result too. If none remain,
    // `loadCaptions` returns without a request.
    return this.downloadCaptions(await new CaptionsFetcher().fetchNotDownloadedCaptionsIDs(ids));
  }

  downloadCaptions(ids: readonly number[]): Promise<CaptionType[]> {
    return new CaptionsLoader().loadCaptions(ids, { withWords: true });
  }

  private async downloadContent(content: ContentType): Promise<void> {
    // The request is finished before the transaction begins, so the database isn't held up by the
    // network, and a failed request leaves the item unmarked.
    const captions = await forOpenRows(this.requestCaptions(content.id));
    await inTransaction(async ({ inserter, remover, updater }) => {
      const saver = new CaptionSaver(new CaptionsFetcher(), inserter, remover);
      await saver.saveFromServer(captions, new WordSaver(inserter, remover));
      const isContent = { text: `${FIELDS.ID} = ?`, values: [content.id] };
      // Marked in the same transaction as the captions are saved, so that an item whose captions
      // couldn't be stored is requested again. An item without captions is marked as well, and
      // isn't requested each time.
      await updater.updateTableWithFieldsData(
        TABLES.CONTENT,
        [FIELDS.CAPTIONS_DOWNLOADED],
        [1],
        [isContent],
      );
    });
    // Set only after the transaction has succeeded, so that the caller's object agrees with the
    // database and loading it again skips the download.
    content.downloaded = 1;
  }

  private async requestCaptions(contentId: number): Promise<FullCaption[]> {
    const downloader = new ContentDownloader();
    const known = await downloader.downloadContentCaptions(contentId);
    // An empty list counts as an answer here and doesn't lead to the download of the whole item.
    if (known?.success && known.captions) return known.captions;
    LogFactory.getOuter().warning(
      `Content ${contentId} has no captions in the database. Asking the server for all of it.`,
      [LogTag.PLAYER],
    );
    // This must come first: the IDs that are read next are those that the download has stored.
    await downloader.downloadContent(contentId);
    const ids = await new CaptionsFetcher().loadContentCaptionsIDs(contentId);
    if (ids.length === 0) return [];
    const response = await downloader.downloadCaptions(ids);
    if (!response?.success || !response.captions) throw "Incorrect captions data format.";
    // The listener runs before these captions are stored, because `downloadContent` begins its
    // transaction after this method has returned.
    this.onContentReloaded();
    return response.captions;
  }
}
