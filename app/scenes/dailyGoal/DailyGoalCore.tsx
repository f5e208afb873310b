import { Image } from "expo-image";
import type { ReactNode } from "react";
import { ScrollView, Text } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import type { DailyGoalCalendarDayType, DailyGoalData } from "@/core/stores/DailyGoalStore";
import { ANIMATION_TIMINGS } from "@/core/ui/animation/ANIMATION_TIMINGS";
import { AnimationFadeInOut } from "@/core/ui/animation/AnimationFadeInOut";
import { AnimationPulsation } from "@/core/ui/animation/AnimationPulsation";
import { NavigationHeader } from "@/core/ui/headers/NavigationHeader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { DailyGoalProgress } from "@/scenes/shared/dailyGoal/DailyGoalProgress";
import { DailyGoalStreak } from "@/scenes/shared/dailyGoal/DailyGoalStreak";
import { DailyGoalWeek } from "@/scenes/shared/dailyGoal/DailyGoalWeek";
import { CountUp } from "./CountUp";

interface DailyGoalCoreProps {
  title: string;
  dailyGoalData: DailyGoalData;
  calendar: readonly DailyGoalCalendarDayType[];
  /** From 1, the points, through 2, the goal and the week, to 3, the streak. */
  showingStage?: number;
  showNextStage?: () => void;
  onBackButtonPress: () => void;
  /** What the learner can do next. */
  buttons?: ReactNode;
  /** Lies over the page. */
  popup?: ReactNode;
}

const ALL = 999;
const { pointsCountdown, appear } = ANIMATION_TIMINGS.dailyGoal;

/** Shows one thing after the other, each when the one before has come to its end. */
export const DailyGoalCore = (props: DailyGoalCoreProps) => {
  const { dailyGoalData, calendar, showingStage = ALL, showNextStage } = props;
  const { lastGainedPoints, lastProgress, progress, streak } = dailyGoalData;
  const styles = useStyles(DailyGoalCoreStyles);
  const isCounted = showingStage >= 2;
  const isBarFull = showingStage >= 3;
  const isDayWon = lastProgress < 100 && progress >= 100;

  return (
    <SafeAreaView style={styles.page}>
      <NavigationHeader useSafeArea={false} leftButton={{ onPress: props.onBackButtonPress }} />
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.title}>
          {props.title}
        </Text>
        <AnimationPulsation isEnabled={isCounted} infinity={false} duration={160} scale={1.15}>
          <Image source={IMAGE_ASSETS.ICO_COINS} aria-hidden style={styles.coins} />
          <CountUp
            to={showingStage >= 1 ? lastGainedPoints : 0}
            duration={pointsCountdown * 1000}
            onEnd={showNextStage}
            style={styles.points}
          />
        </AnimationPulsation>
        {isCounted && (
          <AnimationFadeInOut duration={appear} style={styles.goal}>
            <DailyGoalProgress
              progress={progress}
              progressFrom={lastProgress}
              showTitle={false}
              isAnimate
              onAnimationCompleted={showNextStage}
            />
            <DailyGoalWeek calendar={isDayWon && !isBarFull ? notYetWon(calendar) : calendar} />
          </AnimationFadeInOut>
        )}
        {isBarFull && (
          <AnimationFadeInOut duration={appear}>
            <DailyGoalStreak streak={streak} />
          </AnimationFadeInOut>
        )}
      </ScrollView>
      {props.buttons}
      {props.popup}
    </SafeAreaView>
  );
};

/** Today lights up when the bar is full. */
const notYetWon = (calendar: readonly DailyGoalCalendarDayType[]) =>
  calendar.map((day) => (day.isCurrent ? { ...day, status: "current" as const } : day));

const DailyGoalCoreStyles = createStyleSheet(({ colors, fonts }) => ({
  page: { flex: 1 },
  content: {
    flexGrow: 1,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    width: "100%",
    maxWidth: { S_0: 420, L_744: 600, XXL_1024: 740 },
    paddingHorizontal: 24,
    paddingBottom: 24,
  },
  title: {
    marginBottom: { S_0: 20, L_744: 32 },
    color: colors.text,
    fontSize: fonts.size.dxl,
    fontWeight: fonts.weight.bold,
    textAlign: "center",
  },
  coins: { alignSelf: "center", width: { S_0: 120, L_744: 170, XXL_1024: 200 }, aspectRatio: 1 },
  points: {
    color: colors.warning,
    fontSize: fonts.size.dxl,
    fontWeight: fonts.weight.heavy,
    textAlign: "center",
  },
  goal: { width: "100%", marginTop: { S_0: 24, L_744: 36 }, gap: { S_0: 20, L_744: 32 } },
}));
