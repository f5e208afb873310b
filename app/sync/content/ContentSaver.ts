/*
 * Writes catalog items and the data that belongs to them to the local database. `saveFromServer`
 * runs the savers for the learner's lists, topics, ratings and captions one after another, and
 * then `saveContent` deletes the removed items and inserts the others. `COLUMNS` turns an item
 * into a table row. `ContentListSyncUnit` passes the learner's lists and the catalog in separate
 * calls, and flushes the search cache if a catalog call returns `wasChanged`.
 */
import { TABLES } from "@/database/schema/TABLES";
import type {
  DatabaseInsertHelper,
  FieldValue,
  ProgressCallback,
} from "@/database/writing/DatabaseInsertHelper";
import type { DatabaseRemoveHelper } from "@/database/writing/DatabaseRemoveHelper";
import type { RatingSaver } from "../ratings/RatingSaver";
import type { CaptionSaver } from "./CaptionSaver";
import { type BrowseContent, idOfContent, type ListedContent } from "./ContentListResponse";
import type { ContentTopicsSaver } from "./ContentTopicsSaver";
import type { LearningContentSaver } from "./LearningContentSaver";

interface ContentSaverTools {
  captionsSaver: CaptionSaver;
  insertHelper: DatabaseInsertHelper;
  removeHelper: DatabaseRemoveHelper;
  /** This saver and the next two aren't used when a single item is downloaded. */
  learningSaver?: LearningContentSaver;
  contentTopicSaver?: ContentTopicsSaver;
  ratingSaver?: RatingSaver;
}

export interface ContentNews {
  browse: readonly BrowseContent[];
  favorite?: readonly ListedContent[];
  "now-learning"?: readonly ListedContent[];
}

interface SavedContents {
  added: number;
  deleted: number;
  wasChanged: boolean;
}

/**
 * Converts a server date such as "2025-07-20 12:00:00" to seconds. Dates without a time zone are in
 * UTC.
 */
function secondsOf(date = ""): number | null {
  // "2025-07-20 12:00:00" becomes "2025-07-20T12:00:00Z", which gives 1753012800. Without the "Z",
  // it would be read in the device's time zone.
  const isWithoutZone = /^\d+-\d+-\d+[ T][\d:.]+$/.test(date);
  const seconds = Date.parse(isWithoutZone ? `${date.replace(" ", "T")}Z` : date) / 1000;
  // An unreadable date gives NaN, which becomes null here.
  return Math.ceil(seconds) || null;
}

/**
 * Each key is a column name, and its function computes the value. `saveContent` takes names and
 * values from this one object, so their order matches.
 */
const COLUMNS: Record<string, (content: BrowseContent) => FieldValue> = {
  pk: idOfContent,
  arecaptdownl: () => 0,
  youtubeid: ({ youtube }) => youtube,
  startsec: ({ excerpt_start }) => excerpt_start,
  // An excerpt length of 90 wins over a duration of 600. The duration only counts if the excerpt
  // length is missing.
  durationsec: ({ excerpt_length, duration }) => excerpt_length ?? duration,
  public: (content) => secondsOf(content.public),
  title_eng: ({ title_eng }) => title_eng,
  title_analytic_en: ({ title_analytic_en }) => title_analytic_en,
  summary: ({ summary }) => summary,
  difficulty: ({ difficulty }) => difficulty,
  unique_words: ({ unique_words }) => unique_words,
  content_type: ({ type }) => type,
  format: ({ format }) => format,
  ordering: ({ order }) => order,
  lessonid: ({ lesson_id }) => lesson_id,
  durationhms: ({ excerptLengthHMS, durationHMS }) => excerptLengthHMS ?? durationHMS,
  featured_words: ({ featured_words, featured_count }) => featured_words ?? featured_count ?? 0,
};

/** Saves items with their captions, topics and ratings. */
export class ContentSaver {
  constructor(private readonly tools: ContentSaverTools) {}

  /** Calls `onProgress` with whole percentages. */
  async saveFromServer(
    { actions }: { actions: ContentNews },
    onProgress?: ProgressCallback,
  ): Promise<SavedContents> {
    const { browse } = actions;
    const { learningSaver, contentTopicSaver, ratingSaver, captionsSaver } = this.tools;
    await learningSaver?.saveFromServer(actions.favorite, actions["now-learning"]);
    await contentTopicSaver?.saveFromServerList(browse);
    await ratingSaver?.saveContentFromServerList(browse);
    onProgress?.(20);
    await captionsSaver.saveFromServerList(browse);
    onProgress?.(80);
    const saved = await this.saveContent(browse);
    onProgress?.(100);
    return saved;
  }

  async saveContent(browse: readonly BrowseContent[]): Promise<SavedContents> {
    // Items without an ID, or with the ID 0, are dropped and don't count as changes.
    const contents = browse.filter(idOfContent);
    const removed = contents.filter(({ action }) => action === "remove");
    const added = contents.filter(({ action }) => action !== "remove");
    await this.tools.removeHelper.removeWithIDs(TABLES.CONTENT, removed.map(idOfContent));
    await this.tools.insertHelper.insertFields(
      TABLES.CONTENT,
      Object.keys(COLUMNS),
      added.map((content) => Object.values(COLUMNS).map((read) => read(content))),
    );
    // Removals count as changes too: one removed item and no others give 0, 1 and true.
    return { added: added.length, deleted: removed.length, wasChanged: contents.length > 0 };
  }
}
