/*
 * Draws the bar with the flag, the streak and the points from its props, without reading a store.
 * `type` decides whether the three share the width equally or the numbers stand together at the
 * end. When the flag is pressed, `FlagButton` first measures where it is in the window and then
 * hands that frame to `onFlagPress`.
 */
import { type ReactNode, useRef } from "react";
import { type StyleProp, TouchableOpacity, View, type ViewStyle } from "react-native";
import type { ScreenFrame } from "@/core/routes/RouteParams";
import type { DailyGoalData } from "@/core/stores/DailyGoalStore";
import { QVSvgPoints } from "@/core/ui/icons/QVSvgPoints";
import { QVSvgStreak } from "@/core/ui/icons/QVSvgStreak";
import { FittedText } from "@/core/ui/text/FittedText";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import type { Language } from "@/i18n/Language";
import { FlagIcon } from "../icons/FlagIcon";
import { InfoBarStyles } from "./InfoBarStyles";
import { InfoBarType } from "./InfoBarType";

interface InfoBarCoreProps {
  dailyGoalData: DailyGoalData;
  language: Language;
  /**
   * Called once the flag has been measured, not directly in the press. Leaving it out disables the
   * button.
   */
  onFlagPress?: (layout: ScreenFrame) => void;
  totalPoints: number;
  type: InfoBarType;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The system's own formatter takes as long to get ready as drawing the rest of the first page. */
const withCommas = (count: number) => String(count).replace(/\B(?=(\d{3})+$)/g, ",");

export const InfoBarCore = ({ dailyGoalData, totalPoints, type, ...bar }: InfoBarCoreProps) => {
  const styles = useStyles(InfoBarStyles);
  const { streak } = dailyGoalData;
  const isCentered = type === InfoBarType.CENTERED;

  // Takes a share of the width only when centered; otherwise it is as wide as its content, and the
  // points fill the rest of the group.
  const streakItem = (
    <View
      role="img"
      aria-label={_("Streak: {0}", streak)}
      style={[styles.item, isCentered && styles.share]}
    >
      <QVSvgStreak style={styles.icon} color={styles.streak.color} />
      <FittedText text={String(streak)} style={styles.streak} />
    </View>
  );
  // The label and the visible text use the same grouping, so 12500 is "12,500" in both.
  const pointsItem = (
    <View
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

  // Both arrangements use the same two items; only `rightShare` around them differs, along with
  // the styles chosen above.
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
  // Placed on the view around the flag, because the touch area is larger than the picture and
  // would give a wrong frame.
  const flag = useRef<View>(null);

  // `measureInWindow` delivers its result through a callback, so `onPress` runs a little after the
  // touch. If the ref is empty, nothing happens.
  const measureAndPress = () =>
    flag.current?.measureInWindow((x, y, width, height) => {
      // A width of 0 means that there is no visible flag to point to, so the press is dropped
      // instead of passing on an empty frame.
      if (width > 0) onPress?.({ x, y, width, height });
    });

  return (
    <TouchableOpacity
      role="button"
      aria-label={_("Language: {0}", language.title)}
      disabled={!onPress}
      activeOpacity={0.7}
      onPress={measureAndPress}
      style={styles.flagButton}
    >
      <View ref={flag} collapsable={false}>
        <FlagIcon code={language.active} style={styles.flag} />
      </View>
    </TouchableOpacity>
  );
};
