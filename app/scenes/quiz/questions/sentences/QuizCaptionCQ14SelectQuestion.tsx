import { useState } from "react";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { _ } from "@/i18n/_";
import { WordLookupTooltipPosition } from "@/scenes/shared/lookup/TooltipWithDefinitions";
import { QuizSentence } from "../carousel/QuizSentence";
import { AnswerHint } from "../frame/AnswerHint";
import { QuizCommonLayout } from "../frame/QuizCommonLayout";
import type { QuestionProps } from "../QuestionProps";
import { QuizSelectAnswer } from "../words/QuizSelectAnswer";
import { useCaptionAnswer } from "./useCaptionAnswer";

/** The learner chooses the translation of a sentence. */
export const QuizCaptionCQ14SelectQuestion = (props: QuestionProps) => {
  const { event, game, variants } = props;
  const [choices] = useState(() => variants.getCaptionSelectVariants(event.caption));
  const { answer, give } = useCaptionAnswer(props);
  return (
    <QuizCommonLayout
      game={game}
      answer={answer}
      title={_("Translate")}
      asked={
        event.caption && (
          <QuizSentence
            sentence={event.caption}
            round={event.round}
            translation="none"
            tooltipPosition={WordLookupTooltipPosition.CENTERED}
          />
        )
      }
    >
      <AnswerHint event={event} />
      <QuizSelectAnswer
        variants={choices}
        onAnswer={(isCorrect) => inBackground(give(isCorrect), [LogTag.QUIZ])}
      />
    </QuizCommonLayout>
  );
};
