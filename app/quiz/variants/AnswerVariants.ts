import type { CaptionType } from "@/database/captions/CaptionType";
import type { QuizEventType } from "../events/QuizEventType";

/** One of the answers to choose from. */
export interface AnswerVariantType {
  id: number;
  /** In the form that the question asks for. */
  title: string;
  audioId: number | null;
  /** What the speaker says, in the written form. */
  audioTitle: string;
  correct?: boolean;
}

/** For one word of a sentence. */
export interface WordVariants {
  /** Empty for punctuation, which isn't asked. */
  items: AnswerVariantType[];
}

/** Answers to choose from, in a new random order at each call: ask once for a question. */
export interface AnswerVariants {
  getDefinitionSelectVariants(event: QuizEventType): AnswerVariantType[];
  getCaptionSelectVariants(caption?: CaptionType): AnswerVariantType[];
  getCaptionWordsComposeVariants(event: QuizEventType): WordVariants[];
}
