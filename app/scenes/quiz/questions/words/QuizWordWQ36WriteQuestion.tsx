import { useState } from "react";
import { View } from "react-native";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { QuizAnswer } from "@/quiz/answers/typing/QuizAnswer";
import { revealNextLetter } from "@/quiz/answers/typing/revealNextLetter";
import { useStableCallback } from "@/scenes/shared/hooks/useStableCallback";
import { QuizCarouselTop } from "../carousel/QuizCarouselTop";
import { QuizCommonLayout } from "../frame/QuizCommonLayout";
import type { QuestionProps } from "../QuestionProps";
import { QuizAnswerAreaStyles } from "../typing/QuizAnswerAreaStyles";
import { WrittenAnswer } from "../typing/WrittenAnswer";
import { QuizWordHint } from "./QuizWordHint";
import { useTypedAnswer } from "./useTypedAnswer";

/** The learner types the word that is missing in the sentences. */
export const QuizWordWQ36WriteQuestion = (props: QuestionProps) => {
  const { event } = props;
  const styles = useStyles(QuizAnswerAreaStyles);
  const typed = useTypedAnswer(props, (text) => new QuizAnswer(event).checkCorrect(text));
  const [areHintsUsed, setAreHintsUsed] = useState(false);

  const giveHint = useStableCallback(() => {
    const { text, isLastHint } = revealNextLetter(typed.text, event.answer);
    typed.replace(text);
    if (isLastHint) setAreHintsUsed(true);
  });

  const hint = (
    <QuizWordHint
      event={event}
      additionalHintDisabled={areHintsUsed || typed.isRight}
      onAdditionalHintPress={giveHint}
    />
  );
  return (
    <QuizCommonLayout {...typed.frame} title={_("Fill in the blank")} isEndInSight>
      <QuizCarouselTop event={event} isShowAnswer={typed.isRight} hint={hint}>
        <View style={styles.area}>
          <WrittenAnswer correctAnswer={event.answer} {...typed.field} />
        </View>
      </QuizCarouselTop>
    </QuizCommonLayout>
  );
};
