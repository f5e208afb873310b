import type { ReactNode } from "react";
import { EarnPointsManager } from "@/learning/dailyGoal/EarnPointsManager";
import { QuizAnswerType } from "@/quiz/events/QuizAnswerType";
import { QuizButtonType } from "@/quiz/events/QuizButtonType";
import type { RunningQuiz } from "@/quiz/game/RunningQuiz";
import { QuizLayout } from "./QuizLayout";

interface QuizCommonLayoutProps {
  game: RunningQuiz;
  title: string;
  answer?: QuizAnswerType;
  /** The learner has entered something. */
  availableToCheck?: boolean;
  onCheckPress?: () => void | Promise<void>;
  /**
   * Takes the place of what "Don't know" and "Continue" do by themselves: the one skips the
   * question, the other goes on.
   */
  onContinuePress?: () => void | Promise<void>;
  overButtonElement?: ReactNode;
  /** Where there is little room, the end of the question is what has to be seen. */
  isEndInSight?: boolean;
  children?: ReactNode;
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

/** The frame of questions with an answer: it decides what the main button says and does. */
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
      game={game}
      title={props.title}
      buttonType={buttonType}
      onButtonPress={press}
      showBadge={isRight}
      earnPoints={isRight ? pointsOf(props) : undefined}
      overButtonElement={props.overButtonElement}
      isEndInSight={props.isEndInSight}
    >
      {props.children}
    </QuizLayout>
  );
};
