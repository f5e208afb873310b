import { QuizEventRoundType } from "../events/QuizEventRoundType";
import type { QuizEventType } from "../events/QuizEventType";

const { SELECT, COMPOSE, WRITE } = QuizEventRoundType;
const WITH_GAP = [SELECT, COMPOSE, WRITE];

export const hasWords = ({ words }: { words?: readonly unknown[] }) => Boolean(words?.length);

/** A gap can't be filled without the sentence around it. */
export const isAskable = ({ caption, type, sentences }: QuizEventType): boolean =>
  caption ? hasWords(caption) : !WITH_GAP.includes(type) || sentences.length > 0;
