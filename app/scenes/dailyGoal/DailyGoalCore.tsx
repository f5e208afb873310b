/*
 * Lays out the earned points, the goal's progress with the week, and the streak, and reveals them
 * according to a stage number owned by the parent. The end of the counting and the end of the
 * progress animation both call back to the parent, which is expected to raise the stage, and that
 * in turn starts the next part. Buttons and popup come from the parent as finished elements, so
 * this component knows nothing about navigation or loading.
 */
import { Image } from "expo-image";
import type { ReactNode } from "react";
import { ScrollView, Text, useWindowDimensions, View } from "react-native";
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
import { Confetti } from "./Confetti";
import { CountUp } from "./CountUp";

interface DailyGoalCoreProps {
  title: string;
  /**
   * The two progress values are percentages, in which 100 means that the goal is reached; they may
   * exceed 100. The bar is animated from lastProgress to progress.
   */
  dailyGoalData: DailyGoalData;
  /**
   * Expected with today's final status: as long as the success has to stay hidden, the status is
   * masked here, in a copy.
   */
  calendar: readonly DailyGoalCalendarDayType[];
  /**
   * 1 shows the points, 2 also the goal and the week, 3 also the streak. By default, all are shown.
   */
  showingStage?: number;
  /**
   * Called once the points are counted and again once the progress bar is complete. A parent that
   * passes a stage must raise it here, or the later parts stay invisible.
   */
  showNextStage?: () => void;
  onBackButtonPress: () => void;
  /** Buttons for what the learner can do next. */
  buttons?: ReactNode;
  /** Rendered on top of the page. */
  popup?: ReactNode;
}

/**
 * Exceeds the stages compared below, so all parts show at once if the parent passes no stage.
 */
const ALL = 999;
/** Windows with less height than this use smaller styles: small phones, or phones in landscape. */
const SHORT_WINDOW = 700;
/**
 * The countdown is multiplied by 1000 before it reaches CountUp, which expects milliseconds,
 * whereas the fading time is passed on as it is.
 */
const { pointsCountdown, appear } = ANIMATION_TIMINGS.dailyGoal;

/**
 * The content of the daily-goal page. Each part appears after the animation of the previous part.
 */
export const DailyGoalCore = (props: DailyGoalCoreProps) => {
  const { dailyGoalData, calendar, showingStage = ALL, showNextStage } = props;
  const { lastGainedPoints, lastProgress, progress, streak } = dailyGoalData;
  const styles = useStyles(DailyGoalCoreStyles);
  const { width, height } = useWindowDimensions();
  const isShort = height < SHORT_WINDOW;
  // In landscape, the two parts stand side by side and share the row's width equally; otherwise,
  // they are stacked and limited by their maximum width.
  const part = [styles.part, width > height && styles.partBeside];
  // Starts several things together: the coins pulsate once, the progress and the week fade in, and
  // the bar begins to fill. The points aren't counted again, because CountUp's target stays the
  // same from stage 1 on.
  const isCounted = showingStage >= 2;
  const isBarFilled = showingStage >= 3;
  // True just for the gain that crosses the goal: 80 to 120 counts, but 100 to 130 doesn't, since
  // the goal had been reached before. It decides both about the confetti and about hiding today's
  // success until the bar is full.
  const isGoalReached = lastProgress < 100 && progress >= 100;

  // The header skips its own safe area because the surrounding view already applies it. The
  // buttons stand outside the scroll view and thus stay in place. The order at the end matters:
  // the confetti is drawn over the page and the buttons, but under the popup.
  return (
    <SafeAreaView style={styles.page}>
      <NavigationHeader useSafeArea={false} leftButton={{ onPress: props.onBackButtonPress }} />
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={[
          styles.content,
          width > height && styles.wide,
          isShort && styles.shortContent,
        ]}
      >
        <View style={part}>
          <Text role="heading" style={[styles.title, isShort && styles.shortText]}>
            {props.title}
          </Text>
          <AnimationPulsation isEnabled={isCounted} infinity={false} duration={160} scale={1.15}>
            <Image
              source={IMAGE_ASSETS.ICO_COINS}
              aria-hidden
              style={[styles.coins, isShort && styles.shortCoins]}
            />
            <CountUp
              to={showingStage >= 1 ? lastGainedPoints : 0}
              duration={pointsCountdown * 1000}
              onEnd={showNextStage}
              style={[styles.points, isShort && styles.shortText]}
            />
          </AnimationPulsation>
        </View>
        <View style={part}>
          <Stage isShown={isCounted}>
            <DailyGoalProgress
              progress={progress}
              progressFrom={lastProgress}
              showTitle={false}
              isAnimate={isCounted}
              onAnimationCompleted={showNextStage}
            />
            <DailyGoalWeek
              calendar={isGoalReached && !isBarFilled ? beforeToday(calendar) : calendar}
              style={isShort ? styles.shortRow : styles.week}
            />
          </Stage>
          <Stage isShown={isBarFilled}>
            <DailyGoalStreak streak={streak} style={isShort ? styles.shortRow : styles.streak} />
          </Stage>
        </View>
      </ScrollView>
      {props.buttons}
      {isGoalReached && isBarFilled && <Confetti />}
      {props.popup}
    </SafeAreaView>
  );
};

/** Invisible until `isShown` is true, but always takes up its space. */
const Stage = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => (
  <View aria-hidden={!isShown}>
    <AnimationFadeInOut isEnabled={isShown} duration={appear}>
      {children}
    </AnimationFadeInOut>
  </View>
);

/** Returns the week without today's success, which is only shown once the progress bar is full. */
const beforeToday = (calendar: readonly DailyGoalCalendarDayType[]) =>
  calendar.map((day) => (day.isCurrent ? { ...day, status: "current" as const } : day));

/**
 * The short variants stand later in the style arrays than the regular ones, so they override just
 * the values they name. A short title, for example, keeps its font and only gets the smaller
 * margin of 8.
 */
const DailyGoalCoreStyles = createStyleSheet(({ colors, fonts }) => ({
  page: { flex: 1 },
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center", padding: 20 },
  wide: { flexDirection: "row", gap: 40 },
  part: { flexShrink: 1, width: "100%", maxWidth: { S_0: 400, L_744: 560 } },
  partBeside: { flex: 1, width: "auto" },
  title: {
    marginBottom: { S_0: 16, L_744: 24 },
    color: colors.text,
    fontSize: fonts.size.dxl,
    fontWeight: fonts.weight.bold,
    textAlign: "center",
  },
  coins: { alignSelf: "center", width: { S_0: 120, L_744: 170, XXL_1024: 200 }, aspectRatio: 1 },
  points: {
    marginBottom: { S_0: 20, L_744: 32 },
    color: colors.warning,
    fontSize: fonts.size.dxl,
    fontWeight: fonts.weight.heavy,
    textAlign: "center",
  },
  shortContent: { paddingVertical: 8 },
  shortText: { marginBottom: 8 },
  shortCoins: { width: 72 },
  shortRow: { marginTop: 12 },
  week: { marginTop: { S_0: 22, L_744: 34 } },
  streak: { marginTop: { S_0: 24, L_744: 36 } },
}));
