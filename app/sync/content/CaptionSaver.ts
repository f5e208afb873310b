import type { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import { TABLES } from "@/database/schema/TABLES";
import type { ServerWordType, WordSaver } from "@/database/words/WordSaver";
import type { DatabaseInsertHelper } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import { type BrowseContent, idOfContent } from "./ContentListAnswer";

/** A caption with all that the player needs. */
export interface FullCaption {
  id: number;
  startTime: number;
  stopTime: number;
  caption_english: string;
  content_id: number;
  audio: number;
  unique_words: number;
  words_count: number;
  words?: ServerWordType[];
}

const CATALOGUE_COLUMNS = [
  "pk",
  "arewordsdownl",
  "content",
  "engtext",
  "words_count",
  "unique_words",
  "hash",
  "audio",
];
const FULL_COLUMNS = {
  id: "pk",
  startTime: "starttime",
  stopTime: "stoptime",
  caption_english: "engtext",
  content_id: "content",
  audio: "audio",
  unique_words: "unique_words",
  words_count: "words_count",
  isDownloaded: "arewordsdownl",
};

export class CaptionSaver {
  constructor(
    private readonly captionsFetcher: CaptionsFetcher,
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  /** Replaces the captions of contents that changed. Their times and words come again when played. */
  async saveFromServerList(browse: readonly BrowseContent[]): Promise<void> {
    if (browse.length === 0) return;
    await this.removeCaptions(browse.map(idOfContent));
    const rows = browse.flatMap((content) =>
      (content.captions ?? []).map((caption) => [
        caption.id,
        0,
        idOfContent(content),
        caption.caption_english,
        caption.words_count,
        caption.unique_words,
        caption.glued,
        caption.audio,
      ]),
    );
    await this.insertHelper.insertFields(TABLES.CAPTION, CATALOGUE_COLUMNS, rows);
    await this.removeWordsByCaptionIDs(rows.map(([id]) => id as number));
  }

  async saveFromServer(captions: readonly FullCaption[], wordSaver?: WordSaver): Promise<void> {
    await this.insertHelper.insertWithMap(
      TABLES.CAPTION,
      FULL_COLUMNS,
      captions.map((caption) => ({ ...caption, isDownloaded: 1 })),
    );
    await wordSaver?.saveForCaptions(captions);
  }

  async removeCaptions(contentIds: readonly number[]): Promise<void> {
    const ids = await this.captionsFetcher.fetchCaptionIDsByContentIDs(contentIds);
    await this.removeHelper.removeWithIDs(TABLES.CAPTION, ids);
    await this.removeWordsByCaptionIDs(ids);
  }

  removeWordsByCaptionIDs(ids: readonly number[]): Promise<void> {
    return this.removeHelper.removeWithFieldData(TABLES.WORD, "caption", ids);
  }
}
