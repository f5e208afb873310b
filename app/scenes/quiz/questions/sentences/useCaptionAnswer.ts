import { useEffect, useState } from "react";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { timers } from "@/platform/timers";
import { SpeechFacade } from "@/player/speech/SpeechFacade";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { QuizAnswerType } from "@/quiz/events/QuizAnswerType";
import type { QuestionProps } from "../QuestionProps";

const SENTENCE_PLAY_DELAY = 500;

/** Saves the answer, and plays the sentence a little later if the question is still shown. */
export function useCaptionAnswer({ event, game }: QuestionProps) {
  const { caption } = event;
  const [answer, setAnswer] = useState(QuizAnswerType.NONE);
  const [isRecorded, setIsRecorded] = useState(false);

  useEffect(() => {
    if (!isRecorded || !SettingsFactory.soundSettings().getIsAutoplayEnabled()) return;
    const timer = timers.after(SENTENCE_PLAY_DELAY, () =>
      inBackground(SpeechFacade.playSentence(caption), [LogTag.QUIZ]),
    );
    return () => timers.cancel(timer);
  }, [isRecorded, caption]);

  const give = async (isCorrect: boolean) => {
    setAnswer(isCorrect ? QuizAnswerType.CORRECT : QuizAnswerType.INCORRECT);
    await game.answer(isCorrect);
    setIsRecorded(true);
  };
  return { answer, isAnswered: answer !== QuizAnswerType.NONE, give };
}
