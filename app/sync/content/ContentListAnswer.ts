import { type ReadBy, type Reader, read } from "@/api/answerReaders";

/** What the server tells of a caption in the catalogue; times and words come when it is played. */
const readCaption = read.record(
  { id: read.number, caption_english: read.text },
  {
    words_count: read.number,
    unique_words: read.number,
    /** The same for equal sentences. */
    glued: read.plain,
    audio: read.number,
  },
);
export type BrowseCaption = ReadBy<typeof readCaption>;

/** A content that changed. Downloads name some fields in another way. */
export const readContent = read.record(
  {},
  {
    content_id: read.number,
    id: read.number,
    /** "remove", or anything else for a content to write. */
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
    /** Ids, separated by commas. */
    topics: read.text,
    rating: read.number,
    rating_count: read.number,
    captions: read.list(readCaption),
  },
);
export type BrowseContent = ReadBy<typeof readContent>;
export const readContents = read.list(readContent);

/** One of the learner's favourites or of the recently used contents. */
const readListed = read.record({ content_id: read.number, action: read.text, date: read.number });
export type ListedContent = ReadBy<typeof readListed>;

const unread: Reader<unknown> = (value) => value;

export const readContentList = read.record(
  {
    actions: read.record(
      /** Thousands of contents take long: `readContents` reads some of them. */
      { browse: read.list(unread) },
      {
        favorite: read.list(readListed),
        "now-learning": read.list(readListed),
        /** The application has no place for these lists. */
        unloved: unread,
        "yt-mobile-unavailable": unread,
      },
    ),
  },
  { success: read.flag },
);

export const idOfContent = ({ content_id, id }: BrowseContent): number => content_id ?? id ?? 0;
