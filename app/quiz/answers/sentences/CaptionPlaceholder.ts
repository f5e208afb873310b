import { TitlePreparator } from "@/database/words/TitlePreparator";
import type { QuizEventType } from "@/quiz/events/QuizEventType";
import type { AnswerVariants, AnswerVariantType } from "@/quiz/variants/AnswerVariants";

/** The place of one word in a sentence that the learner puts together word by word. */
export interface CaptionPlaceholder {
  /** The right word: its transcription or its written form, depending on the round. */
  title: string;
  writtenTitle: string;
  /** The words to choose from. Empty for punctuation, which is shown from the start. */
  variants: readonly AnswerVariantType[];
  placed?: AnswerVariantType;
}

export const isGiven = ({ variants }: CaptionPlaceholder): boolean => variants.length === 0;

export function prepareSlots(
  event: QuizEventType,
  preparator: AnswerVariants,
): CaptionPlaceholder[] {
  const titles = new TitlePreparator();
  const variants = preparator.getCaptionWordsComposeVariants(event);
  return (event.caption?.words ?? []).map((word, index) => ({
    title: titles.getWordTitle(word, event.round),
    writtenTitle: titles.getWordTitle(word),
    variants: variants[index]?.items ?? [],
  }));
}

/** Returns the index of the next word to choose, or -1 at the end of the sentence. */
export const findNextSlot = (slots: readonly CaptionPlaceholder[], after = -1): number =>
  slots.findIndex((slot, index) => index > after && !isGiven(slot));

export const placeVariant = (
  slots: readonly CaptionPlaceholder[],
  index: number,
  placed: AnswerVariantType,
): CaptionPlaceholder[] => slots.map((slot, at) => (at === index ? { ...slot, placed } : slot));

const asked = (slots: readonly CaptionPlaceholder[]) => slots.filter((slot) => !isGiven(slot));

export const isComplete = (slots: readonly CaptionPlaceholder[]): boolean =>
  asked(slots).length > 0 && asked(slots).every(({ placed }) => placed);

export const isSlotRight = ({ placed, title }: CaptionPlaceholder): boolean =>
  placed?.title.toLowerCase() === title.toLowerCase();

export const isSentenceRight = (slots: readonly CaptionPlaceholder[]): boolean =>
  asked(slots).every(isSlotRight);
