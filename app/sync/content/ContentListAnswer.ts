/** What the server tells of a caption in the catalogue; times and words come when it is played. */
export interface BrowseCaption {
  id: number;
  caption_english: string;
  words_count: number;
  unique_words: number;
  /** The same for equal sentences. */
  glued: string;
  audio: number;
}

/** A content that changed. Downloads name some fields in another way. */
export interface BrowseContent {
  content_id?: number;
  id?: number;
  /** "remove", or anything else for a content to write. */
  action?: string;
  youtube?: string;
  excerpt_start?: number;
  excerpt_length?: number;
  duration?: number;
  public?: string;
  title_eng?: string;
  title_analytic_en?: string;
  summary?: string;
  difficulty?: number;
  unique_words?: number;
  type?: string;
  format?: number;
  order?: number;
  lesson_id?: string | null;
  excerptLengthHMS?: string;
  durationHMS?: string;
  featured_words?: number;
  featured_count?: number;
  /** Ids, separated by commas. */
  topics?: string | null;
  rating?: number;
  rating_count?: number;
  captions?: BrowseCaption[];
}

export interface ListedContent {
  content_id: number;
  action: string;
  date: number;
}

export interface ContentListAnswer {
  success: boolean;
  actions: {
    browse: BrowseContent[];
    favorite?: ListedContent[];
    "now-learning"?: ListedContent[];
  };
}

export const idOfContent = ({ content_id, id }: BrowseContent): number => content_id ?? id ?? 0;
