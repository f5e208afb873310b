/*
 * Asks two questions during the sign-up: how well the learner knows the language, and how many
 * points to aim for a day. Both pages only configure the shared question component with answers, a
 * function that turns an answer into a card, and a promotion. On an answer, they store the value
 * in the auth manager and then report it. Moving on is left to the question component, which gets
 * `onComplete`.
 */
import { Text, View } from "react-native";
import { AuthManager } from "@/auth/AuthManager";
import { DifficultyLevelManager } from "@/auth/DifficultyLevelManager";
import { reportAnswer } from "@/auth/signUp/reportAnswer";
import { CardCommentPosition, CardIconPosition } from "@/core/ui/cards/Card";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import type { DifficultyLevel } from "@/i18n/DifficultyLevel";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { dailyGoalSettings } from "@/learning/dailyGoal/DailyGoalSettings";
import { QVSvgLevel } from "@/scenes/shared/icons/QVSvgLevel";
import { SignupPromotionType } from "./SignupPromotion";
import { SignupQuestion } from "./SignupQuestion";

interface GoalPageProps {
  onComplete: () => void;
}

/**
 * Falls back to an empty string for a level without a title, so that `_` and the report get a
 * string in any case.
 */
const titleOf = (choice: DifficultyLevel, isDescriptive = false): string =>
  choice.getTitle(isDescriptive) ?? "";

export const SignupDifficultiesPage = ({ onComplete }: GoalPageProps) => (
  <SignupQuestion
    title={_("Do you already know any {0}?", LanguageFactory.chosenLanguageName ?? "")}
    answers={DifficultyLevelManager.levels}
    cardOf={(choice) => ({
      key: choice.level,
      value: _(titleOf(choice)),
      comment: _(titleOf(choice, true)),
      commentPosition: CardCommentPosition.BOTTOM,
      icon: <QVSvgLevel level={choice.level} />,
      iconPosition: CardIconPosition.RIGHT,
    })}
    onAnswer={(choice) => {
      // The numeric level is stored, whereas the report gets the title. That title doesn't pass
      // through `_`, unlike the one on the card.
      AuthManager.getInstance().setLevel(choice.level);
      reportAnswer({ "Primary Language Level": titleOf(choice) });
    }}
    promotion={SignupPromotionType.DIFFICULTY}
    numberOf={({ level }) => level}
    onComplete={onComplete}
  />
);

/**
 * The points identify a goal: they are the card's key, the stored value, the reported value and
 * the number for the promotion. The minutes appear on the card and nowhere else.
 */
export const SignupDailyGoalPage = ({ onComplete }: GoalPageProps) => (
  <SignupQuestion
    title={_("Select a daily goal")}
    description={_("You can always change your goal at any time")}
    answers={dailyGoalSettings().getAvailableList()}
    cardOf={({ mins, points }) => ({
      key: points,
      value: _("{0} mins a day", mins),
      icon: <Points points={points} />,
      iconPosition: CardIconPosition.RIGHT,
    })}
    onAnswer={({ points }) => {
      AuthManager.getInstance().setDailyGoal(points);
      reportAnswer({ "Daily Goal": String(points) });
    }}
    promotion={SignupPromotionType.DAILY_GOAL}
    numberOf={({ points }) => points}
    onComplete={onComplete}
  />
);

/**
 * Defined after the page that uses it. That works because the page reads this constant when it
 * renders, which is after the whole module has run.
 */
const Points = ({ points }: { points: number }) => {
  const styles = useStyles(PointsStyles);
  return (
    <View>
      <Text style={styles.number}>{points}</Text>
      <Text style={styles.unit}>{_("points")}</Text>
    </View>
  );
};

const PointsStyles = createStyleSheet(({ colors, fonts }) => ({
  number: {
    color: colors.primary,
    fontSize: fonts.size.xxl,
    fontWeight: fonts.weight.bold,
    textAlign: "right",
  },
  unit: { color: colors.text, fontSize: fonts.size.s, textAlign: "right" },
}));
