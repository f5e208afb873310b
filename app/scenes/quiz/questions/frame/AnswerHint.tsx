import { Text } from "react-native";
import { useStore } from "zustand";
import { DevToolsStore } from "@/core/stores/DevToolsStore";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import type { QuizEventType } from "@/quiz/events/QuizEventType";

const ROUNDS_OF_TRANSLATION = [0, 1, 4];

function answerOf({ caption, definition, round, answer }: QuizEventType): string {
  const titles = new TitlePreparator();
  if (caption) {
    return ROUNDS_OF_TRANSLATION.includes(round)
      ? caption.translation
      : titles.getGluedSentence(caption, " ", round);
  }
  return answer || titles.getDefinitionTitle(definition, round);
}

/** Shows the right answer to developers, who may not speak the language. */
export const AnswerHint = ({ event }: { event: QuizEventType }) => {
  const styles = useStyles(AnswerHintStyles);
  const isShown = useStore(DevToolsStore, (state) => state.isShowCorrectAnswersInQuiz);
  return isShown && <Text style={styles.hint}>ANSWER: {answerOf(event)}</Text>;
};

const AnswerHintStyles = createStyleSheet(({ colors, fonts }) => ({
  hint: { color: colors.textSecondary, fontSize: { XS: 10, ...fonts.size.m } },
}));
