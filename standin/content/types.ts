import type { Linguistics } from "./linguistics";

/** A language pair as the application knows it: the language learnt, then the learner's own. */
export interface Pair {
  code: string;
  learnt: string;
  locale: string;
  contents: Content[];
  definitions: Definition[];
  sets: FlashcardSet[];
  courses: Course[];
  /** Everything that must be recorded; pairs that learn one language share the recordings. */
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
  /** Names the same story in every language; posters and scenes can go by it. */
  slug: string;
  kind: "video" | "audio";
  title: string;
  about: string;
  level: number;
  topics: number[];
  format: number;
  scene: Scene;
  /** What the hosted player is asked for. */
  videoId: string;
  lessonId: string | null;
  /** The play window in seconds; all captions lie inside. */
  start: number;
  duration: number;
  /** How long before today it was published. */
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
  /** Equal for equal sentences. */
  hash: string;
}

export interface Word {
  /** From 1. The id of a caption's word comes from `captionWordId`. */
  order: number;
  simplified: string;
  traditional: string;
  /** Pinyin, or the reading in kana; else empty. */
  pinyin: string;
  definitionId: number | null;
  featured: boolean;
  ignored: boolean;
  /** No blank follows. */
  removeSpace: boolean;
}

export interface Definition extends Linguistics {
  id: number;
  simplified: string;
  traditional: string;
  pinyin: string;
  meaning: string;
  note: string;
  /** -1: has no recording. */
  audio: number;
  /** How many of a thousand sentences use it. */
  frequency: number;
  alternatives: { id: number; word: string }[];
  /** The captions that show how it is used, beside the examples. */
  captionIds: number[];
  /** Those that somebody understands who only begins to learn the word. */
  easyCaptionIds: number[];
  examples: Example[];
}

export interface Example {
  /** One for each definition, so that two definitions never share the words' rows. */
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
  /** A "course" lists the units of its level; a "playlist" is such a unit. */
  type: "course" | "playlist";
  title: string;
  /** One short line, and the longer text of the course's page. */
  short: string;
  about: string;
  level: number;
  ageDays: number;
  subscribers: number;
  items: { type: "content" | "deck" | "playlist"; id: number }[];
}

export interface Speech {
  id: number;
  /** What to say: for Japanese the reading in kana, as the voice can't read characters. */
  text: string;
  voice: Voice;
}

/** A fault in a source file, told so that its writer finds it. */
export interface Problem {
  file: string;
  line: number;
  message: string;
}
