import type { CaptionType } from "@/database/captions/CaptionType";
import type { QuizEventType } from "../events/QuizEventType";

/** One of the answers to choose from. */
export interface AnswerVariantType {
  id: number;
  /** A word's transcription or written form, or the translation of a sentence. */
  title: string;
  audioId: number | null;
  /** The text to read aloud. For words, this is always the written form. */
  audioTitle: string;
  correct?: boolean;
}

/** The answers to choose from for one word of a sentence. */
export interface WordVariants {
  /** Empty for punctuation, which isn't asked. */
  items: AnswerVariantType[];
}

/**
 * Returns answers to choose from. Call a method only once for each question, because the order and
 * the wrong answers are random.
 */
export interface AnswerVariants {
  getDefinitionSelectVariants(event: QuizEventType): AnswerVariantType[];
  getCaptionSelectVariants(caption?: CaptionType): AnswerVariantType[];
  getCaptionWordsComposeVariants(event: QuizEventType): WordVariants[];
}
