/*
 * Shows the current language as a flag, the streak and the total points in one bar. `InfoBar`
 * collects the values from `DailyGoalStore` and `LanguageFactory`, and `InfoBarCore` draws them
 * from its props alone. A press takes the opposite way: `FlagButton` measures the flag and passes
 * its frame up, and `InfoBar` opens the page of languages with it. `type` changes the arrangement
 * but not what is shown.
 */
import { type ReactNode, useRef } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { useStore } from "zustand";
import { PAGES } from "@/core/routes/PAGES";
import type { ScreenFrame } from "@/core/routes/RouteParams";
import { type DailyGoalData, DailyGoalStore } from "@/core/stores/DailyGoalStore";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { frameOf } from "@/core/ui/frameOf";
import { QVSvgPoints } from "@/core/ui/icons/QVSvgPoints";
import { QVSvgStreak } from "@/core/ui/icons/QVSvgStreak";
import { FittedText } from "@/core/ui/text/FittedText";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { FlagIcon } from "../icons/FlagIcon";
import { useAppNavigator } from "../navigation/useAppNavigator";

/**
 * With `CENTERED`, the flag, the streak and the points each take an equal share of the width. With
 * `RIGHT`, the flag takes only the room it needs, and both numbers stand together at the other
 * end.
 */
export enum InfoBarType {
  CENTERED = "CENTERED",
  RIGHT = "RIGHT",
}

interface InfoBarProps {
  style?: StyleProp<ViewStyle>;
  type?: InfoBarType;
  children?: ReactNode;
}

/**
 * The bar at the top of several tabs, with the current language, the streak and the total points.
 */
export const InfoBar = ({ type = InfoBarType.CENTERED, ...bar }: InfoBarProps) => {
  const navigator = useAppNavigator();
  // Streak and points are selected separately. One selector that returned a new object with both
  // would look changed at each check, even with equal values.
  const dailyGoalData = useStore(DailyGoalStore, (state) => state.dailyGoalData);
  const totalPoints = useStore(DailyGoalStore, ({ statistic }) => statistic.points);

  // The language is read while rendering and isn't subscribed to, so a change of language doesn't
  // by itself render this bar again.
  return (
    <InfoBarCore
      {...bar}
      type={type}
      dailyGoalData={dailyGoalData}
      language={LanguageFactory.getCurrent()}
      totalPoints={totalPoints}
      onFlagPress={(layout) => navigator.go(PAGES.MODAL.LANGUAGES, { layout })}
    />
  );
};

interface InfoBarCoreProps {
  dailyGoalData: DailyGoalData;
  language: Language;
  /**
   * Receives the frame of the flag on the screen. Without this handler, the flag is shown but its
   * button is disabled.
   */
  onFlagPress?: (layout: ScreenFrame) => void;
  totalPoints: number;
  type: InfoBarType;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Avoids `Intl.NumberFormat`: creating one takes as long as rendering the rest of the first page.
 */
const withCommas = (count: number) => String(count).replace(/\B(?=(\d{3})+$)/g, ",");

const InfoBarCore = ({ dailyGoalData, totalPoints, type, ...bar }: InfoBarCoreProps) => {
  const styles = useStyles(InfoBarStyles);
  const { streak } = dailyGoalData;
  const isCentered = type === InfoBarType.CENTERED;

  // Made once here and placed by either of the two arrangements below. `accessible` joins the icon
  // and the number into one element, so screen readers read the label instead of a bare number.
  const streakItem = (
    <View
      accessible
      role="img"
      aria-label={_("Streak: {0}", streak)}
      style={[styles.item, isCentered && styles.share]}
    >
      <QVSvgStreak style={styles.icon} color={styles.streak.color} />
      <FittedText text={String(streak)} style={styles.streak} />
    </View>
  );
  // `withCommas` puts a comma wherever the digits that follow form groups of three: 1234567
  // becomes "1,234,567", while 999 stays as it is. The `\B` prevents a comma before the first
  // digit, as in 123456.
  const pointsItem = (
    <View
      accessible
      role="img"
      aria-label={_("Points: {0}", withCommas(totalPoints))}
      style={[styles.item, isCentered ? styles.share : styles.rightPoints]}
    >
      <QVSvgPoints style={styles.icon} />
      <View style={styles.pointsBox}>
        <FittedText text={withCommas(totalPoints)} style={styles.points} />
      </View>
    </View>
  );

  // If `isCentered` is false, `&&` passes false as a style, which React Native ignores. `children`
  // come after the points in both arrangements.
  return (
    <View style={[styles.bar, bar.style]}>
      <View style={isCentered && styles.share}>
        <FlagButton language={bar.language} onPress={bar.onFlagPress} />
      </View>
      {isCentered ? (
        <>
          {streakItem}
          {pointsItem}
        </>
      ) : (
        <View style={styles.rightShare}>
          {streakItem}
          {pointsItem}
        </View>
      )}
      {bar.children}
    </View>
  );
};

interface FlagButtonProps {
  language: Language;
  onPress?: (layout: ScreenFrame) => void;
}

const FlagButton = ({ language, onPress }: FlagButtonProps) => {
  const styles = useStyles(InfoBarStyles);
  // Refers to the view right around the flag and not to the touch area, which is at least 48 by
  // 48. A flag with a width of 29 is only 23.2 high, so the frame of the button would be too
  // large.
  const flag = useRef<View>(null);

  // A press is ignored while the ref is empty. `collapsable={false}` keeps Android from dropping
  // the inner view, which does nothing but wrap the flag, from the native views; there would be
  // nothing to measure then.
  return (
    <Touchable
      role="button"
      aria-label={_("Language: {0}", language.title)}
      disabled={!onPress}
      activeOpacity={0.7}
      onPress={() => flag.current && onPress?.(frameOf(flag.current))}
      style={styles.flagButton}
    >
      <View ref={flag} collapsable={false}>
        <FlagIcon code={language.active} style={styles.flag} />
      </View>
    </Touchable>
  );
};

/**
 * Used by the number and also by the icon, which reads it from `styles.streak.color`.
 */
const STREAK_COLOR = "#FF5800";

/**
 * `marginLeft: "auto"` moves the group of numbers to the far end when `maxWidth` keeps it from
 * filling the bar. `pointsBox` limits the width of a long total, so that it can't push the other
 * items away.
 */
const InfoBarStyles = createStyleSheet(({ colors, fonts }) => ({
  bar: {
    width: "100%",
    height: { S_0: 50, L_744: 60, XXL_1024: 70 },
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: { S_0: 12, L_744: 16, XXL_1024: 18 },
    backgroundColor: colors.background,
  },
  share: { flex: 1, flexDirection: "row", alignItems: "center" },
  rightShare: {
    flex: 1,
    maxWidth: { S_0: 1000, L_744: 280, XXL_1024: 320 },
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    marginLeft: "auto",
  },
  rightPoints: { flex: 1, justifyContent: "flex-end", marginRight: 38 },
  flagButton: { minWidth: 48, minHeight: 48, alignItems: "flex-start", justifyContent: "center" },
  flag: { width: { S_0: 29, XXL_1024: 38 }, aspectRatio: 1.25, borderRadius: 6 },
  item: { flexDirection: "row", alignItems: "center", gap: 6 },
  icon: {
    width: { S_0: 22, L_744: 26, XXL_1024: 32 },
    height: { S_0: 22, L_744: 26, XXL_1024: 32 },
  },
  streak: { color: STREAK_COLOR, fontSize: fonts.size.l, fontWeight: fonts.weight.bold },
  pointsBox: { maxWidth: { S_0: 70, L_744: 120 }, flexShrink: 1 },
  points: { color: colors.text, fontSize: fonts.size.l, fontWeight: fonts.weight.bold },
}));
