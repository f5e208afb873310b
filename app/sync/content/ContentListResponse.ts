import { type Infer, type Reader, read } from "@/api/responseReaders";

/** A caption in the catalog. Its times and words are only downloaded when they are needed. */
const readCaption = read.record(
  { id: read.number, caption_english: read.text },
  {
    words_count: read.number,
    unique_words: read.number,
    /** The same value for all captions with the same sentence. */
    glued: read.plain,
    audio: read.number,
  },
);
export type BrowseCaption = Infer<typeof readCaption>;

/**
 * A changed item of the catalog, or an item that is downloaded on its own. Some fields have
 * different names in these two responses.
 */
export const readContent = read.record(
  {},
  {
    content_id: read.number,
    id: read.number,
    /** "remove" if the item was deleted. Any other value means that it was added or changed. */
    action: read.text,
    youtube: read.text,
    excerpt_start: read.number,
    excerpt_length: read.number,
    duration: read.number,
    public: read.text,
    title_eng: read.text,
    title: read.text,
    title_analytic_en: read.text,
    summary: read.text,
    difficulty: read.number,
    unique_words: read.number,
    type: read.text,
    format: read.number,
    order: read.number,
    lesson_id: read.plain,
    excerptLengthHMS: read.text,
    durationHMS: read.text,
    featured_words: read.number,
    featured_count: read.number,
    /** Topic IDs, separated by commas. */
    topics: read.text,
    rating: read.number,
    rating_count: read.number,
    captions: read.list(readCaption),
  },
);
export type BrowseContent = Infer<typeof readContent>;
export const readContents = read.list(readContent);

/** A change to the learner's favorites or recently used items. */
const readListed = read.record({ content_id: read.number, action: read.text, date: read.number });
export type ListedContent = Infer<typeof readListed>;

const unread: Reader<unknown> = (value) => value;

export const readContentList = read.record(
  {
    actions: read.record(
      /**
       * Not parsed here, because there can be thousands of items. `readContents` parses them in
       * batches.
       */
      { browse: read.list(unread) },
      {
        favorite: read.list(readListed),
        "now-learning": read.list(readListed),
        /** The app doesn't use this list or the next one. */
        unloved: unread,
        "yt-mobile-unavailable": unread,
      },
    ),
  },
  { success: read.flag },
);

export const idOfContent = ({ content_id, id }: BrowseContent): number => content_id ?? id ?? 0;
