import { useState } from "react";
import { Pressable, Text, View } from "react-native";
import { QVSvgCheck } from "@/core/ui/icons/QVSvgCheck";
import { QVSvgCross } from "@/core/ui/icons/QVSvgCross";
import { inLearntLanguage } from "@/core/ui/text/inLearntLanguage";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { asksForCharacters } from "@/quiz/answers/asksForCharacters";
import type { AnswerVariantType } from "@/quiz/variants/AnswerVariants";
import { SIDE_MARGIN } from "../frame/columns";
import { Essential } from "../frame/Essential";

interface QuizSelectAnswerProps {
  /** If you change the answers, also change the `key`, so that the learner can choose again. */
  variants: readonly AnswerVariantType[];
  /** Called once. */
  onAnswer: (isCorrect: boolean, index: number) => void;
  round?: number;
  /** For answers in the language being learned. Characters are then larger than letters. */
  isAllowedBiggerFont?: boolean;
}

/** Shows answers to choose from. Then marks the right answer, and the learner's if it was wrong. */
export const QuizSelectAnswer = (props: QuizSelectAnswerProps) => {
  const { variants, onAnswer, round, isAllowedBiggerFont } = props;
  const styles = useStyles(QuizSelectAnswerStyles);
  const [chosen, setChosen] = useState<number>();
  const isBigger = isAllowedBiggerFont && asksForCharacters(round);

  const choose = (index: number) => {
    setChosen(index);
    onAnswer(variants[index]?.correct ?? false, index);
  };

  return (
    <View style={styles.list}>
      {variants.map((variant, index) => (
        <AnswerRow
          key={`${variant.id}-${variant.title}`}
          title={variant.title}
          isToLearn={isAllowedBiggerFont}
          isBigger={isBigger}
          disabled={chosen !== undefined}
          mark={chosen === undefined ? undefined : markOf(variant, index === chosen)}
          onPress={() => choose(index)}
        />
      ))}
    </View>
  );
};

type Mark = "right" | "wrong";

function markOf({ correct }: AnswerVariantType, isChosen: boolean): Mark | undefined {
  if (correct) return "right";
  return isChosen ? "wrong" : undefined;
}

interface AnswerRowProps {
  title: string;
  isToLearn?: boolean;
  isBigger?: boolean;
  disabled: boolean;
  mark?: Mark;
  onPress: () => void;
}

const AnswerRow = (props: AnswerRowProps) => {
  const { title, isToLearn, isBigger, disabled, mark, onPress } = props;
  const styles = useStyles(QuizSelectAnswerStyles);
  const Icon = mark === "right" ? QVSvgCheck : QVSvgCross;
  return (
    <Essential isSolution={mark === "right"}>
      <Pressable
        role="button"
        disabled={disabled}
        onPress={onPress}
        style={[styles.row, mark && styles[mark]]}
      >
        <Text
          {...(isToLearn && inLearntLanguage())}
          style={[styles.title, isBigger && styles.biggerTitle, mark && styles.markedTitle]}
        >
          {title}
        </Text>
        {mark && (
          <View
            collapsable={false}
            role="img"
            aria-label={mark === "right" ? _("Correct") : _("Incorrect")}
          >
            <Icon color="#fff" style={styles.icon} />
          </View>
        )}
      </Pressable>
    </Essential>
  );
};

const QuizSelectAnswerStyles = createStyleSheet(({ colors, fonts }) => ({
  list: {
    marginTop: { XS: 0, S_0: 8, L_744: 16 },
    paddingHorizontal: SIDE_MARGIN,
  },
  row: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: { XS: 36, S_0: 48, L_744: 60, XXL_1024: 76 },
    paddingVertical: { XS: 2, S_0: 6 },
    paddingHorizontal: 14,
    borderBottomWidth: 1,
    borderBottomColor: colors.barLine,
  },
  title: { flex: 1, color: colors.text, fontSize: fonts.size.xl },
  biggerTitle: { fontSize: fonts.size.ds },
  right: { backgroundColor: colors.success },
  wrong: { backgroundColor: colors.error },
  markedTitle: { color: "#fff", fontWeight: fonts.weight.semiBold },
  icon: { width: { S_0: 20, L_744: 26 }, height: { S_0: 20, L_744: 26 } },
}));
