/*
 * Decides from a record's own fields whether a quiz can ask for it, with separate rules for words
 * and sentences.
 */
import { QUIZ_CONSTANTS } from "@/core/shared/QUIZ_CONSTANTS";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { DefinitionType } from "@/database/definitions/DefinitionType";

/** Checks whether a quiz can ask for a word or sentence. */
export class QuizPlayableObjectChecker {
  constructor(private readonly record: DefinitionType | CaptionType) {}

  isPlayable(): boolean {
    const { record } = this;
    // Only words have `useExamples`, so its presence tells them from sentences, even when its
    // value is false.
    if ("useExamples" in record) return Boolean(record.useExamples && record.hasExamples);
    const { downloaded, wordsCount, uniqueCount } = record;
    if (!downloaded || wordsCount < 1) return false;
    return (
      wordsCount > 1 || uniqueCount >= QUIZ_CONSTANTS.GAME_MIN_WORDS_COUNT_FOR_CAPTION_QUESTIONS
    );
  }
}
