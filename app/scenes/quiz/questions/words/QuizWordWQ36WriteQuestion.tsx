import { useState } from "react";
import { _ } from "@/i18n/_";
import { QuizAnswer } from "@/quiz/answers/typing/QuizAnswer";
import { revealNextLetter } from "@/quiz/answers/typing/revealNextLetter";
import { useStableCallback } from "@/scenes/shared/hooks/useStableCallback";
import { QuizCarouselTop } from "../carousel/QuizCarouselTop";
import { QuizCommonLayout } from "../frame/QuizCommonLayout";
import type { QuestionProps } from "../QuestionProps";
import { AnswerArea } from "../typing/AnswerArea";
import { WrittenAnswer } from "../typing/WrittenAnswer";
import { QuizWordHint } from "./QuizWordHint";
import { useTypedAnswer } from "./useTypedAnswer";

/** The learner types the word that is missing in the sentences. */
export const QuizWordWQ36WriteQuestion = (props: QuestionProps) => {
  const { event } = props;
  const typed = useTypedAnswer(props, (text) => new QuizAnswer(event).checkCorrect(text));
  const [areHintsUsed, setAreHintsUsed] = useState(false);

  const giveHint = useStableCallback(() => {
    const { text, isLastHint } = revealNextLetter(typed.text, event.answer);
    typed.replace(text);
    if (isLastHint) setAreHintsUsed(true);
  });

  return (
    <QuizCommonLayout
      {...typed.frame}
      title={_("Fill in the blank")}
      asked={<QuizCarouselTop event={event} isShowAnswer={typed.isRight} />}
    >
      <AnswerArea
        hint={
          <QuizWordHint
            event={event}
            additionalHintDisabled={areHintsUsed || typed.isRight}
            onAdditionalHintPress={giveHint}
          />
        }
      >
        <WrittenAnswer correctAnswer={event.answer} {...typed.field} />
      </AnswerArea>
    </QuizCommonLayout>
  );
};
