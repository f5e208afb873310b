import { useState } from "react";
import { Text } from "react-native";
import { KeyboardAvoider } from "@/core/ui/fields/KeyboardAvoider";
import { createStyleSheet, Shrinkage, useStyles } from "@/core/ui/theme";
import { clock } from "@/platform/clock";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { useStableCallback } from "@/scenes/shared/hooks/useStableCallback";
import { LOW, useFreeHeight } from "./columns";
import { DOUBLE_PRESS, DoublePressGuard } from "./DoublePressGuard";
import { QuestionArea, type QuestionAreaProps } from "./QuestionArea";
import { SubmitAnswer } from "./QuestionFrame";
import { QuizFooter, type QuizFooterProps } from "./QuizFooter";
import { QuizHeader } from "./QuizHeader";
import { useHardwareKeys } from "./useHardwareKeys";
import { useOneAtATime } from "./useOneAtATime";

export interface QuizLayoutProps extends QuestionAreaProps, QuizFooterProps {
  game: RunningQuiz;
  title?: string;
  /**
   * Called when the main button is pressed. Ignores other presses until the returned promise has
   * resolved.
   */
  onButtonPress?: () => void | Promise<void>;
}

/** Buttons that the Enter key never presses. Without a type, the button says "Don't know". */
const GIVING_UP = [undefined, QuizButtonType.DONT_KNOW, QuizButtonType.CANT_SPEAK];

/**
 * Lower windows show no header: above the keyboard of a phone in landscape, there is only room for
 * the question.
 */
const LEAST_WITH_HEADER = 220;

/**
 * The layout of all questions: a header with the progress and a button to quit, the question
 * itself, and a footer with one large button.
 */
export const QuizLayout = (props: QuizLayoutProps) => (
  <KeyboardAvoider>
    <Frame {...props} />
  </KeyboardAvoider>
);

const Frame = (props: QuizLayoutProps) => {
  const { game, title, onButtonPress, buttonType } = props;
  const styles = useStyles(QuizLayoutStyles);
  const inTurn = useOneAtATime();
  const height = useFreeHeight();
  const isLow = height < LOW;
  const press = useStableCallback(() => inTurn(() => onButtonPress?.()));
  const markAsKnown = useStableCallback(() => inTurn(() => game.alreadyKnown()));
  // Ignores a quick second press of the Enter key, which was meant for the previous question.
  const [lastSubmit] = useState(() => ({ time: clock.now() }));
  const submit = useStableCallback(() => {
    const isHurried = clock.now() - lastSubmit.time < DOUBLE_PRESS;
    if (isHurried || GIVING_UP.includes(buttonType)) return;
    lastSubmit.time = clock.now();
    press();
  });
  useHardwareKeys((key) => {
    if (key === "Enter") submit();
  });

  return (
    <Shrinkage value={isLow ? 1 : 0}>
      {height >= LEAST_WITH_HEADER && (
        <QuizHeader
          game={game}
          title={isLow ? title : undefined}
          onAlreadyKnownPress={markAsKnown}
        />
      )}
      {!!title && !isLow && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      <SubmitAnswer value={submit}>
        <QuestionArea {...props} />
      </SubmitAnswer>
      <QuizFooter {...props} onPress={press} />
      <DoublePressGuard />
    </Shrinkage>
  );
};

const QuizLayoutStyles = createStyleSheet(({ colors, fonts }) => ({
  title: {
    marginTop: { S_0: 8, L_744: 16, XXL_1024: 20 },
    marginBottom: { S_0: 8, L_744: 16, XXL_1024: 20 },
    marginHorizontal: 16,
    color: colors.text,
    fontSize: fonts.size.xl,
    fontWeight: fonts.weight.bold,
    textAlign: "center",
  },
}));
