import type { WordType } from "../words/WordType";

/** One sentence of a content. Times are seconds within the media. */
export interface CaptionType {
  id: number;
  contentId: number;
  startTime: number | null;
  stopTime: number | null;
  translation: string;
  wordsCount: number;
  /** Different words. */
  uniqueCount: number;
  /** The same for equal sentences. */
  hash: string | null;
  /** 1 when the words are on the device. */
  downloaded: number | null;
  audioId: number | null;
  words?: WordType[];
}
