import type { WordType } from "../words/WordType";

/** One sentence of a video or audio. Times are playback positions in seconds. */
export interface CaptionType {
  id: number;
  contentId: number;
  startTime: number | null;
  stopTime: number | null;
  translation: string;
  wordsCount: number;
  /** The number of different words. */
  uniqueCount: number;
  /** Captions with the same sentence have the same hash. */
  hash: string | null;
  /** 1 if the words are on the device. */
  downloaded: number | null;
  audioId: number | null;
  words?: WordType[];
}
