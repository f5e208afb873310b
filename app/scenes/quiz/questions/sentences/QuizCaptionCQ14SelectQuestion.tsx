import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { _ } from "@/i18n/_";
import { WordLookupTooltipPosition } from "@/scenes/shared/lookup/TooltipWithDefinitions";
import { QuizSentence } from "../carousel/QuizSentence";
import { AnswerHint } from "../frame/AnswerHint";
import { useSolvedSentence } from "../frame/QuestionFrame";
import { QuizCommonLayout } from "../frame/QuizCommonLayout";
import { SideBySide } from "../frame/SideBySide";
import type { QuestionProps } from "../QuestionProps";
import { QuizSelectAnswer } from "../words/QuizSelectAnswer";
import { useCaptionAnswer } from "./useCaptionAnswer";

/** The learner chooses the translation of a sentence. */
export const QuizCaptionCQ14SelectQuestion = (props: QuestionProps) => {
  const { event, game, variants } = props;
  const [choices] = useState(() => variants.getCaptionSelectVariants(event.caption));
  const { answer, give } = useCaptionAnswer(props);
  const sentence = event.caption && (
    <QuizSentence
      sentence={event.caption}
      round={event.round}
      isHideTranslation
      tooltipPosition={WordLookupTooltipPosition.CENTERED}
    />
  );
  return (
    <QuizCommonLayout game={game} answer={answer} title={_("Translate")}>
      <AllInSight sentence={sentence}>
        <AnswerHint event={event} />
        <QuizSelectAnswer
          variants={choices}
          onAnswer={(isCorrect) => inBackground(give(isCorrect), [LogTag.QUIZ])}
        />
      </AllInSight>
    </QuizCommonLayout>
  );
};

const AllInSight = ({ sentence, children }: { sentence: ReactNode; children: ReactNode }) => {
  const solvedSentence = useSolvedSentence();
  const asked = (
    <View ref={solvedSentence} collapsable={false}>
      {sentence}
    </View>
  );
  return <SideBySide asked={asked}>{children}</SideBySide>;
};
