import type { Linguistics } from "./linguistics";

/** The content of a language pair. Its code, such as "es-en", begins with the language to learn. */
export interface Pair {
  code: string;
  learnt: string;
  locale: string;
  contents: Content[];
  definitions: Definition[];
  sets: FlashcardSet[];
  courses: Course[];
  /** All texts to record. Pairs that teach the same language share the recordings. */
  speeches: Speech[];
}

export const SCENES = [
  "cafe",
  "kitchen",
  "living-room",
  "bedroom",
  "street",
  "office",
  "school",
  "shop",
  "market",
  "park",
  "beach",
  "station",
  "doctor",
  "restaurant",
  "stage",
  "countryside",
  "museum",
  "studio",
] as const;
export type Scene = (typeof SCENES)[number];

export const VOICES = ["narrator", "woman", "man", "woman2", "man2", "girl", "boy"] as const;
export type Voice = (typeof VOICES)[number];

export interface Content {
  id: number;
  /** The story's file name without ".txt", which is the same in all languages. */
  slug: string;
  kind: "video" | "audio";
  title: string;
  about: string;
  level: number;
  topics: number[];
  format: number;
  scene: Scene;
  /** The id by which the player page loads the video. */
  videoId: string;
  lessonId: string | null;
  /** `start` and `duration` define the part of the video that is played, in seconds. */
  start: number;
  duration: number;
  /** How many days ago the item was published. */
  ageDays: number;
  views: number;
  rating: { average: number; count: number };
  featuredWords: number;
  uniqueWords: number;
  captions: Caption[];
}

export interface Sentence {
  text: string;
  translation: string;
  audio: number;
  words: Word[];
}

export interface Caption extends Sentence {
  id: number;
  /** The speaker's name; empty for the narrator. */
  speaker: string;
  voice: Voice;
  start: number;
  stop: number;
  /** The same for all captions with the same sentence. */
  hash: string;
}

export interface Word {
  /** The position in the sentence, from 1. `captionWordId` derives the word's ID from it. */
  order: number;
  simplified: string;
  traditional: string;
  /** The pinyin, or the reading in kana; empty in other languages. */
  pinyin: string;
  definitionId: number | null;
  featured: boolean;
  ignored: boolean;
  /** No space follows the word. */
  removeSpace: boolean;
}

export interface Definition extends Linguistics {
  id: number;
  simplified: string;
  traditional: string;
  pinyin: string;
  meaning: string;
  note: string;
  /** The id of the recording; -1 if there is none. */
  audio: number;
  /** How many sentences out of a thousand use the word. */
  frequency: number;
  alternatives: { id: number; word: string }[];
  /** Captions that use the word, except those with the same sentence as an example. */
  captionIds: number[];
  /** Those of `captionIds` that are easy enough for learners who don't know the word yet. */
  easyCaptionIds: number[];
  examples: Example[];
}

export interface Example {
  /** Contains the definition's id, because definitions with the same example need separate rows. */
  uuid: string;
  sentence: Sentence;
}

export interface FlashcardSet {
  id: number;
  name: string;
  about: string;
  level: number;
  ageDays: number;
  subscribers: number;
  definitionIds: number[];
}

export interface Course {
  id: number;
  /** A "course" consists of units, a "playlist" is such a unit. */
  type: "course" | "playlist";
  title: string;
  /** `short` is a single line, `about` the longer text on the course's page. */
  short: string;
  about: string;
  level: number;
  ageDays: number;
  subscribers: number;
  items: { type: "content" | "deck" | "playlist"; id: number }[];
}

export interface Speech {
  id: number;
  /** The text to say; Japanese is in kana, because characters can have several readings. */
  text: string;
  voice: Voice;
}

/** An error in one of the content's text files. */
export interface Problem {
  file: string;
  line: number;
  message: string;
}
