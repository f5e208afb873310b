import { EarnPointsManager } from "@/learning/dailyGoal/EarnPointsManager";
import { QuizAnswerType } from "@/quiz/events/QuizAnswerType";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import { QuizLayout, type QuizLayoutProps } from "./QuizLayout";

interface QuizCommonLayoutProps extends QuizLayoutProps {
  answer?: QuizAnswerType;
  /** Whether the learner has entered an answer that can be checked. */
  availableToCheck?: boolean;
  onCheckPress?: () => void | Promise<void>;
  /**
   * Replaces the actions of "Don't know" and "Continue". By default, "Don't know" skips the
   * question, and "Continue" goes to the next one.
   */
  onContinuePress?: () => void | Promise<void>;
}

function buttonFor({ answer, availableToCheck }: QuizCommonLayoutProps): QuizButtonType {
  if (answer === QuizAnswerType.CORRECT) return QuizButtonType.CONTINUE_SUCCESS;
  if (answer && answer !== QuizAnswerType.NONE) return QuizButtonType.CONTINUE_FAIL;
  return availableToCheck ? QuizButtonType.CHECK : QuizButtonType.DONT_KNOW;
}

function pointsOf({ game }: QuizCommonLayoutProps): number {
  const event = game.getCurrentEvent();
  if (!event) return 0;
  return EarnPointsManager.getInstance().getPointsToEarn(event.type, event.caption !== undefined);
}

/**
 * The layout of questions that expect an answer, except spoken ones. Controls the label and the
 * action of the main button.
 */
export const QuizCommonLayout = (props: QuizCommonLayoutProps) => {
  const { game, answer, onCheckPress, onContinuePress } = props;
  const buttonType = buttonFor(props);
  const isRight = answer === QuizAnswerType.CORRECT;

  const press = () => {
    if (buttonType === QuizButtonType.CHECK) return onCheckPress?.();
    if (onContinuePress) return onContinuePress();
    return buttonType === QuizButtonType.DONT_KNOW ? game.skip() : game.next();
  };

  return (
    <QuizLayout
      {...props}
      buttonType={buttonType}
      onButtonPress={press}
      showBadge={isRight}
      earnPoints={isRight ? pointsOf(props) : undefined}
    />
  );
};
