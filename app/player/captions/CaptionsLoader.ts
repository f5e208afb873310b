import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import type { CaptionType } from "@/database/captions/CaptionType";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { WordSaver } from "@/database/words/WordSaver";
import { WordsFetcher } from "@/database/words/WordsFetcher";
import { CaptionSaver, type FullCaption } from "@/sync/content/CaptionSaver";
import { ApiAccessContent } from "@/sync/requests/ApiAccessContent";

interface CaptionsAnswer {
  success?: boolean;
  captions?: FullCaption[];
}

interface CaptionsOptions {
  withWords?: boolean;
  onlyDownload?: boolean;
}

/** Brings captions with their times and words onto the device. */
export class CaptionsLoader {
  async loadCaptions(
    ids: readonly number[] = [],
    { withWords = false, onlyDownload = false }: CaptionsOptions = {},
  ): Promise<CaptionType[]> {
    if (ids.length === 0) return [];
    await this.downloadCaptions(ids);
    if (onlyDownload) return [];
    const fetcher = new CaptionsFetcher();
    if (withWords) fetcher.setWordsFetcher(new WordsFetcher());
    return fetcher.fetchCaptionsObjectsByIDs(ids);
  }

  async downloadCaptions(ids: readonly number[]): Promise<void> {
    const answer = await ApiAccessContent.getCaptions<CaptionsAnswer>(ids);
    if (!answer?.success || !answer.captions) throw "Incorrect captions data format.";
    const { inserter, remover } = await DatabaseToolsFactory.getAllTools();
    const wordSaver = new WordSaver(inserter, remover);
    await new CaptionSaver(new CaptionsFetcher(), inserter, remover).saveFromServer(
      answer.captions,
      wordSaver,
    );
  }
}
