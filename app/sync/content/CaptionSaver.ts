/*
 * Stores captions in two stages. `saveFromServerList` replaces the captions of changed items with
 * short versions from the catalogue, which have no times or words yet. `saveFromServer` later
 * writes the full versions. The column "arewordsdownl" tells the stages apart: it is 0 after the
 * first and 1 after the second.
 */
import { type Infer, read } from "@/api/responseReaders";
import type { CaptionsFetcher } from "@/database/captions/CaptionsFetcher";
import { TABLES } from "@/database/schema/TABLES";
import { readWord, type WordSaver } from "@/database/words/WordSaver";
import type { DatabaseInsertHelper, FieldValue } from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import { type BrowseCaption, type BrowseContent, idOfContent } from "./ContentListResponse";

/** A caption with everything that the player needs, such as its times and words. */
export const readFullCaption = read.record(
  { id: read.number, content_id: read.number },
  {
    startTime: read.number,
    stopTime: read.number,
    caption_english: read.plain,
    audio: read.number,
    unique_words: read.number,
    words_count: read.number,
    words: read.list(readWord),
  },
);
export type FullCaption = Infer<typeof readFullCaption>;

/**
 * The order must match the values in `catalogueRow`, because names and values are paired by
 * position.
 */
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
/**
 * The order must match the rows built in `saveFromServer`. "hash" is missing here, because a full
 * caption doesn't contain a value for it.
 */
const FULL_COLUMNS = [
  "pk",
  "starttime",
  "stoptime",
  "engtext",
  "content",
  "audio",
  "unique_words",
  "words_count",
  "arewordsdownl",
];

/**
 * The 0 marks the words as not downloaded, and `glued` is stored as "hash". The content's ID is
 * passed in, because the caption is nested in its content here.
 */
const catalogueRow = (caption: BrowseCaption, contentId: number): FieldValue[] => [
  caption.id,
  0,
  contentId,
  caption.caption_english,
  caption.words_count,
  caption.unique_words,
  caption.glued,
  caption.audio,
];

export class CaptionSaver {
  constructor(
    private readonly captionsFetcher: CaptionsFetcher,
    private readonly insertHelper: DatabaseInsertHelper,
    private readonly removeHelper: DatabaseRemoveHelper,
  ) {}

  /**
   * Replaces the captions of changed items. The times and words of the new captions are only
   * downloaded when they are needed.
   */
  async saveFromServerList(browse: readonly BrowseContent[]): Promise<void> {
    // An item without `captions` adds no rows, but its old captions are still removed below,
    // because the removal uses the whole list of items.
    const rows = browse.flatMap((content) =>
      (content.captions ?? []).map((caption) => catalogueRow(caption, idOfContent(content))),
    );
    await this.removeCaptions(browse.map(idOfContent));
    await this.insertHelper.insertFields(TABLES.CAPTION, CATALOGUE_COLUMNS, rows);
    // `removeCaptions` has already deleted the words of the old captions. This also covers new IDs
    // that weren't stored for these items before, so that no caption marked with 0 keeps outdated
    // words.
    await this.removeWordsByCaptionIDs(rows.map(([id]) => id as number));
  }

  async saveFromServer(captions: readonly FullCaption[], wordSaver?: WordSaver): Promise<void> {
    // The values follow `FULL_COLUMNS`, and the 1 at the end marks the caption's words as
    // downloaded.
    const rows = captions.map((caption) => [
      caption.id,
      caption.startTime,
      caption.stopTime,
      caption.caption_english,
      caption.content_id,
      caption.audio,
      caption.unique_words,
      caption.words_count,
      1,
    ]);
    // Save the words first. If that fails, the captions mustn't be marked as complete.
    await wordSaver?.saveForCaptions(captions);
    await this.insertHelper.insertFields(TABLES.CAPTION, FULL_COLUMNS, rows);
  }

  async removeCaptions(contentIds: readonly number[]): Promise<void> {
    // The IDs must be fetched before the captions are deleted. Afterwards, the lookup would find
    // nothing, and the words of these captions would stay behind.
    const ids = await this.captionsFetcher.fetchCaptionIDsByContentIDs(contentIds);
    await this.removeHelper.removeWithIDs(TABLES.CAPTION, ids);
    await this.removeWordsByCaptionIDs(ids);
  }

  /**
   * Words refer to their caption through the "caption" column, so they are deleted by that column
   * and not by their own IDs.
   */
  removeWordsByCaptionIDs(ids: readonly number[]): Promise<void> {
    return this.removeHelper.removeWithFieldData(TABLES.WORD, "caption", ids);
  }
}
