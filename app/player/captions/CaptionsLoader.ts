/*
 * Requests captions by their IDs, stores them in one transaction and reads them back from the
 * database, so callers get stored captions and not the server's response. An unusable response is
 * thrown to the caller, whereas a failure to store is only logged.
 */
import { ErrorManager } from "@/api/ErrorManager";
import { LogTag } from "@/core/shared/LogTag";
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import type { CaptionType } from "@/database/captions/CaptionType";
import { forOpenRows } from "@/database/learnerAndPair";
import { WordSaver } from "@/database/words/WordSaver";
import { WordsFetcher } from "@/database/words/WordsFetcher";
import { CaptionSaver } from "@/sync/content/CaptionSaver";
import { inTransaction } from "@/sync/inTransaction";
import { ApiAccessContent } from "@/sync/requests/ApiAccessContent";

interface CaptionsOptions {
  withWords?: boolean;
  /**
   * The captions are stored, but the result is an empty list.
   */
  onlyDownload?: boolean;
}

/** Downloads captions with their times and words, and stores them. */
export class CaptionsLoader {
  async loadCaptions(
    ids: readonly number[] = [],
    { withWords = false, onlyDownload = false }: CaptionsOptions = {},
  ): Promise<CaptionType[]> {
    // Without IDs, neither the server nor the database is asked.
    if (ids.length === 0) return [];
    await this.downloadCaptions(ids);
    if (onlyDownload) return [];
    const fetcher = new CaptionsFetcher();
    if (withWords) fetcher.setWordsFetcher(new WordsFetcher());
    // Because a failure to store is only logged, this may find fewer captions than were requested.
    return fetcher.fetchCaptionsObjectsByIDs(ids);
  }

  async downloadCaptions(ids: readonly number[]): Promise<void> {
    const response = await forOpenRows(ApiAccessContent.getCaptions(ids));
    // Checked before the transaction begins, so an unusable response changes nothing on the
    // device.
    if (!response?.success || !response.captions) throw "Incorrect captions data format.";
    const { captions } = response;
    try {
      await inTransaction(async ({ inserter, remover }) => {
        // Both savers use the inserter and remover of this transaction, so that captions and their
        // words are written together.
        const saver = new CaptionSaver(new CaptionsFetcher(), inserter, remover);
        await saver.saveFromServer(captions, new WordSaver(inserter, remover));
      });
    } catch (error) {
      // The captions couldn't be stored, for example because the disk is full. Callers can still
      // show everything else.
      new ErrorManager(error).log([LogTag.DATABASE]);
    }
  }
}
