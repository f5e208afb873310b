import { IS_FILLED_IN } from "../events/QuizEventRoundType";
import type { QuizEventType } from "../events/QuizEventType";

export const hasWords = ({ words }: { words?: readonly unknown[] }) => Boolean(words?.length);

/** A gap can't be filled without the sentence around it. */
export const isAskable = ({ caption, type, sentences }: QuizEventType): boolean =>
  caption ? hasWords(caption) : !IS_FILLED_IN[type] || sentences.length > 0;
