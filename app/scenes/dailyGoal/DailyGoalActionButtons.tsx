/*
 * Turns the kind of arrangement chosen by the controller into an upper and a lower element with an
 * optional "Or" text between them. The upper one is either a highlighted button or the challenge
 * notice, the lower one a plain button. Both buttons go through the same helper, which adapts the
 * planned step to what is really available, and a press reports that adapted step to the parent,
 * which does the navigation.
 */
import { Text, useWindowDimensions, View } from "react-native";
import { EntityType } from "@/core/shared/EntityType";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { Entity } from "@/database/entities/Entity";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";
import { DailyGoalActionButtonsType } from "@/learning/dailyGoal/actionButtons";
import type { NextSteps } from "@/learning/dailyGoal/DailyGoalController";
import { ChallengeNotice } from "./ChallengeNotice";
import { NextEntityButton } from "./NextEntityButton";

export type NextStep = "lesson" | "quiz" | "course" | "next" | "end";

interface DailyGoalActionButtonsProps extends NextSteps {
  onPress: (step: NextStep) => void;
}

/**
 * "next" has no title here because its button shows the next item itself. The titles are passed
 * through the translation function at render time.
 */
const TITLES: Record<Exclude<NextStep, "next">, string> = {
  lesson: uiText("Watch Lesson"),
  quiz: uiText("Start Quiz"),
  course: uiText("Go back to the Course"),
  end: uiText("Done"),
};

/**
 * The first element is the highlighted one, so LESSON_QUIZ and its kind recommend the first step
 * and offer the second as an alternative.
 */
const ARRANGEMENTS: Record<
  DailyGoalActionButtonsType,
  readonly [upper: NextStep | "challenge", lower: NextStep]
> = {
  [DailyGoalActionButtonsType.CHALLENGE_LESSON]: ["challenge", "lesson"],
  [DailyGoalActionButtonsType.CHALLENGE_NEXT]: ["challenge", "next"],
  [DailyGoalActionButtonsType.COURSE_QUIZ]: ["course", "quiz"],
  [DailyGoalActionButtonsType.LESSON_QUIZ]: ["lesson", "quiz"],
  [DailyGoalActionButtonsType.NEXT_QUIZ]: ["next", "quiz"],
  [DailyGoalActionButtonsType.QUIZ_COURSE]: ["quiz", "course"],
  [DailyGoalActionButtonsType.QUIZ_NEXT]: ["quiz", "next"],
};

export const DailyGoalActionButtons = (props: DailyGoalActionButtonsProps) => {
  const { buttons, isQuizLeft, next, onPress } = props;
  const styles = useStyles(ActionButtonsStyles);
  const { width, height } = useWindowDimensions();
  const isWide = width > height;
  const [upper, lower] = ARRANGEMENTS[buttons];
  const isChallenge = upper === "challenge";
  // "Or" needs a button on both sides. With NEXT_QUIZ and no next item, the upper button is
  // missing, so the text is left out too; COURSE_QUIZ doesn't depend on a next item and keeps it.
  // A challenge notice is no button, so it never gets the text.
  const isChoice = !isChallenge && (next !== undefined || (upper !== "next" && lower !== "next"));

  const show = (planned: NextStep, isActive: boolean) => {
    // When no quiz is left, the quiz's place is taken by "Done", and a press then reports "end"
    // instead of "quiz".
    const step = planned === "quiz" && !isQuizLeft ? "end" : planned;
    // Without a next item the button disappears, so CHALLENGE_NEXT may leave nothing but the
    // notice.
    if (step === "next" && !next) return null;
    const look = step === "next" ? { entity: next } : { title: _(TITLES[step]) };
    return <NextEntityButton {...look} isActive={isActive} onPress={() => onPress(step)} />;
  };

  return (
    <View style={[styles.box, isWide && styles.wide]}>
      {isChallenge ? <ChallengeNotice /> : show(upper, true)}
      {isChoice && (
        <Text style={[styles.or, isWide && styles.orBetween]}>
          {lower === "next" ? orNext(next) : _("Or")}
        </Text>
      )}
      {show(lower, false)}
    </View>
  );
};

/**
 * Anything but audio, including a missing item, gets the video wording.
 */
const orNext = (next: Entity | undefined) =>
  next?.type === EntityType.AUDIO ? _("Or listen to next audio") : _("Or watch next video");

const ActionButtonsStyles = createStyleSheet(({ colors, fonts }) => ({
  box: {
    alignSelf: "center",
    width: "100%",
    maxWidth: { S_0: 420, L_744: 520, XXL_1024: 640 },
    paddingHorizontal: 20,
    paddingBottom: 20,
  },
  wide: { flexDirection: "row", alignItems: "center", justifyContent: "center", maxWidth: 960 },
  or: {
    marginHorizontal: 20,
    marginVertical: { S_0: 8, L_744: 12 },
    color: colors.textSecondary,
    fontSize: fonts.size.m,
    textAlign: "center",
  },
  /** Must not shrink: otherwise, the buttons would only leave room for one word per line. */
  orBetween: { flexShrink: 0, maxWidth: 180 },
}));
