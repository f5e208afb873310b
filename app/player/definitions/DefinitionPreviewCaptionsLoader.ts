import { attempt } from "@/core/logging/attempt";
import { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import type { CaptionType } from "@/database/captions/CaptionType";
import { forOpenRows } from "@/database/learnerAndPair";
import { WordsFetcher } from "@/database/words/WordsFetcher";
import { inTransaction } from "@/sync/inTransaction";
import { CaptionsLoader } from "../captions/CaptionsLoader";
import { ApiAccessDefinition } from "./ApiAccessDefinition";
import { DefinitionPreviewCaptionsFetcher } from "./DefinitionPreviewCaptionsFetcher";
import { DefinitionPreviewCaptionsSaver } from "./DefinitionPreviewCaptionsSaver";

const MOST_CAPTIONS = 10;

/** Loads example sentences for a definition from the captions of videos and audio. */
export class DefinitionPreviewCaptionsLoader {
  private readonly fetcher = new DefinitionPreviewCaptionsFetcher();

  async load(definitionId: number): Promise<CaptionType[]> {
    let ids = await this.fetcher.fetchCaptionIdsForDefinition(definitionId);
    if (ids.length === 0) {
      await this.download(definitionId);
      ids = await this.fetcher.fetchCaptionIdsForDefinition(definitionId);
    }
    const stored = await new CaptionsFetcher()
      .setWordsFetcher(new WordsFetcher())
      .fetchCaptionsObjectsByIDs(ids);
    const isWhole = stored.length === ids.length && stored.every(({ words }) => words?.length);
    return isWhole ? stored : new CaptionsLoader().loadCaptions(ids, { withWords: true });
  }

  private async download(id: number): Promise<void> {
    const response = await forOpenRows(
      ApiAccessDefinition.getDefinitionPreviewCaptions([{ id, content_id: null }], MOST_CAPTIONS),
    );
    if (!response?.success || !response.data) throw "Can't download preview captions data";
    const { data } = response;
    // If captions can't be stored, the definition can still be shown without them.
    await attempt("Storing captions", () =>
      inTransaction(({ inserter, remover }) =>
        new DefinitionPreviewCaptionsSaver(inserter, remover).saveFromServer(data),
      ),
    );
  }
}
