import { Text, View } from "react-native";
import { StringHelper } from "@/core/helpers/StringHelper";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { LetterTiles } from "@/quiz/answers/typing/LetterTiles";
import { QuizAnswerType } from "@/quiz/events/QuizAnswerType";
import { AccentTooltip } from "./AccentTooltip";

interface WarningDummyTextProps {
  correctAnswer: string;
  userAnswer: string;
}

/** Replaces the text field if only accents are wrong, and marks the letters with these accents. */
export const WarningDummyText = ({ correctAnswer, userAnswer }: WarningDummyTextProps) => {
  const styles = useStyles(WarningDummyTextStyles);
  const answer = new LetterTiles(correctAnswer);
  const typed = [...StringHelper.prepareFormattedString(userAnswer.normalize("NFC"))];
  // False if the learner has typed another written form, which can't be compared letter by letter.
  const isComparable = typed.length === answer.getCount();
  const accents = answer.getAccentMistakes(typed.join(""));
  const verdicts = answer.judge(typed.join(""));

  return (
    <View style={styles.box}>
      {isComparable && accents.length > 0 && (
        <AccentTooltip accents={accents} word={correctAnswer} />
      )}
      <Text numberOfLines={1} style={styles.text}>
        {isComparable
          ? typed.map((letter, place) => (
              <Text
                // biome-ignore lint/suspicious/noArrayIndexKey: the text doesn't change
                key={place}
                style={verdicts[place] === QuizAnswerType.PARTIALLY_CORRECT && styles.marked}
              >
                {letter}
              </Text>
            ))
          : userAnswer}
      </Text>
    </View>
  );
};

const WarningDummyTextStyles = createStyleSheet(({ colors, fonts }) => ({
  box: {
    width: "100%",
    minHeight: { S_0: 52, L_744: 64, XXL_1024: 84 },
    justifyContent: "center",
    borderRadius: 10,
    backgroundColor: colors.success,
  },
  text: {
    paddingHorizontal: 16,
    color: "#fff",
    fontSize: { S_0: 20, L_744: 26, XXL_1024: 36 },
    fontWeight: fonts.weight.semiBold,
    textAlign: "center",
  },
  marked: { backgroundColor: colors.warning, textDecorationLine: "underline" },
}));
