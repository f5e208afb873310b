import { useState } from "react";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { _ } from "@/i18n/_";
import { QuizAnswerType } from "@/quiz/events/QuizAnswerType";
import { QuizCarouselTop } from "../carousel/QuizCarouselTop";
import { QuizCommonLayout } from "../frame/QuizCommonLayout";
import type { QuestionProps } from "../QuestionProps";
import { QuizSelectAnswer } from "./QuizSelectAnswer";
import { QuizWordHint } from "./QuizWordHint";

/** The learner chooses the word that is missing in the sentences. */
export const QuizWordWQ14SelectQuestion = ({ event, game, variants }: QuestionProps) => {
  const [choices] = useState(() => variants.getDefinitionSelectVariants(event));
  const [answer, setAnswer] = useState(QuizAnswerType.NONE);

  const choose = (isCorrect: boolean) => {
    setAnswer(isCorrect ? QuizAnswerType.CORRECT : QuizAnswerType.INCORRECT);
    inBackground(game.answer(isCorrect), [LogTag.QUIZ]);
  };

  return (
    <QuizCommonLayout
      game={game}
      answer={answer}
      title={_("Fill in the blank")}
      asked={<QuizCarouselTop event={event} isShowAnswer={answer !== QuizAnswerType.NONE} />}
    >
      <QuizWordHint event={event} />
      <QuizSelectAnswer
        variants={choices}
        round={event.round}
        isAllowedBiggerFont
        onAnswer={choose}
      />
    </QuizCommonLayout>
  );
};
