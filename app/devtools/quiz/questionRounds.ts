import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import type { QuizEventType } from "@/quiz/events/QuizEventType";

const {
  CARD_ROUND_NUMBER,
  SPEECH_ROUND_NUMBER,
  PINYIN_ROUNDS_NUMBERS: TRANSCRIPTION_ROUNDS,
  GAME_LEVEL_ROUNDS_COUNT,
} = QUIZ_CONSTANTS;

const FIRST_WRITTEN_ROUND = GAME_LEVEL_ROUNDS_COUNT + 1;
const WRITTEN_ROUNDS = TRANSCRIPTION_ROUNDS.map((round) => round + GAME_LEVEL_ROUNDS_COUNT);

/** The rounds from which a developer can choose questions for a word or a sentence. */
export const roundsOf = (isCaption: boolean, isWithTranscription: boolean): number[] => [
  ...(isCaption ? [] : [CARD_ROUND_NUMBER]),
  ...(isWithTranscription ? TRANSCRIPTION_ROUNDS : []),
  ...WRITTEN_ROUNDS,
  SPEECH_ROUND_NUMBER,
];

/**
 * Returns the short name of a question: "WQ5" for a word, "CQ5" for a sentence, "SWQ" and "SCQ" for
 * spoken answers.
 */
export function nameOfQuestion({
  caption,
  round,
}: Pick<QuizEventType, "caption" | "round">): string {
  const kind = caption ? "C" : "W";
  if (round === SPEECH_ROUND_NUMBER) return `S${kind}Q`;
  if (round !== CARD_ROUND_NUMBER) return `${kind}Q${round}`;
  // Sentences have no card: they start with the first question.
  return caption ? `CQ${FIRST_WRITTEN_ROUND}` : "C";
}
