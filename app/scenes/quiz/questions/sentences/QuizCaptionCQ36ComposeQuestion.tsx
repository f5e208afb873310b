import { useState } from "react";
import { View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { asksForCharacters } from "@/quiz/answers/asksForCharacters";
import {
  findNextSlot,
  isComplete,
  isSentenceRight,
  placeVariant,
  prepareSlots,
} from "@/quiz/answers/sentences/CaptionPlaceholder";
import type { AnswerVariantType } from "@/quiz/variants/AnswerVariants";
import { AnswerHint } from "../frame/AnswerHint";
import { SIDE_MARGIN } from "../frame/columns";
import { Essential } from "../frame/Essential";
import { QuizCommonLayout } from "../frame/QuizCommonLayout";
import type { QuestionProps } from "../QuestionProps";
import { CaptionComposeVariants } from "./CaptionComposeVariants";
import { CaptionWords } from "./CaptionWords";
import { QuizCaptionAnswer } from "./QuizCaptionAnswer";
import { QuizCaptionTranslation } from "./QuizCaptionTranslation";
import { useCaptionAnswer } from "./useCaptionAnswer";
import { useSpokenWord } from "./useSpokenWord";

/** The learner puts together a sentence by choosing one word after the other. */
export const QuizCaptionCQ36ComposeQuestion = (props: QuestionProps) => {
  const { event, game, variants } = props;
  const { caption, round } = event;
  const styles = useStyles(QuizCaptionCQ36ComposeQuestionStyles);
  const [slots, setSlots] = useState(() => prepareSlots(event, variants));
  const [cursor, setCursor] = useState(() => findNextSlot(slots));
  const { answer, isAnswered, give } = useCaptionAnswer(props);
  const speak = useSpokenWord();
  const current = slots[cursor];
  const isBigger = asksForCharacters(round);

  const choose = (variant: AnswerVariantType) => {
    speak(variant.audioTitle);
    setSlots(placeVariant(slots, cursor, variant));
    const next = findNextSlot(slots, cursor);
    if (next >= 0) setCursor(next);
  };

  return (
    <QuizCommonLayout
      game={game}
      answer={answer}
      title={_("Translate")}
      availableToCheck={isComplete(slots)}
      onCheckPress={() => give(isSentenceRight(slots))}
      asked={
        <Essential isSolution style={styles.margins}>
          {caption && <QuizCaptionTranslation caption={caption} />}
          <AnswerHint event={event} />
          <CaptionWords
            slots={slots}
            cursor={cursor}
            onSlotPress={setCursor}
            isJudged={isAnswered}
            isBigger={isBigger}
          />
        </Essential>
      }
    >
      {!isAnswered && current && (
        <CaptionComposeVariants
          variants={current.variants}
          placed={current.placed}
          isBigger={isBigger}
          onPress={choose}
        />
      )}
      {isAnswered && (
        <View style={styles.margins}>
          <QuizCaptionAnswer titles={slots.map(({ title }) => title)} isBigger={isBigger} />
        </View>
      )}
    </QuizCommonLayout>
  );
};

const QuizCaptionCQ36ComposeQuestionStyles = createStyleSheet(() => ({
  margins: { marginHorizontal: SIDE_MARGIN },
}));
