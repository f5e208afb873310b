import { IS_FILLED_IN } from "../events/QuizEventRoundType";
import type { QuizEventType } from "../events/QuizEventType";

export const hasWords = ({ words }: { words?: readonly unknown[] }) => Boolean(words?.length);

/**
 * Whether everything that the question needs is loaded: a caption needs its words, and a gap needs
 * a sentence around it.
 */
export const isAskable = ({ caption, type, sentences }: QuizEventType): boolean =>
  caption ? hasWords(caption) : !IS_FILLED_IN[type] || sentences.length > 0;
