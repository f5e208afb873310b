import { useState } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import type { DailyGoalCalendarDayType } from "@/core/stores/DailyGoalStore";
import { AnimationPulsation } from "@/core/ui/animation/AnimationPulsation";
import { QVSvgCheck } from "@/core/ui/icons/QVSvgCheck";
import { FittedText } from "@/core/ui/text/FittedText";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";

interface DailyGoalWeekProps {
  calendar: readonly DailyGoalCalendarDayType[];
  style?: StyleProp<ViewStyle>;
}

/** The texts for the days, by the server's names. */
const DAYS: Readonly<Record<string, string>> = {
  Sun: uiText("Sun"),
  Mon: uiText("Mon"),
  Tue: uiText("Tue"),
  Wed: uiText("Wed"),
  Thu: uiText("Thu"),
  Fri: uiText("Fri"),
  Sat: uiText("Sat"),
};

/** Styles by the status of a day. Any other status, such as "empty", gets a small gray circle. */
const CIRCLES: Readonly<Record<string, "begun" | "completed" | "missed">> = {
  active: "begun",
  current: "begun",
  completed: "completed",
  missed: "missed",
};

export const DailyGoalWeek = ({ calendar, style }: DailyGoalWeekProps) => {
  const styles = useStyles(DailyGoalWeekStyles);
  return (
    <View style={[styles.week, style]}>
      {calendar.map((day) => (
        <Day key={day.name} {...day} />
      ))}
    </View>
  );
};

const Day = ({ name, status }: DailyGoalCalendarDayType) => {
  const styles = useStyles(DailyGoalWeekStyles);
  const [firstStatus] = useState(status);
  const title = _(DAYS[name] ?? name);
  const circle = CIRCLES[status];
  const isCompleted = circle === "completed";

  return (
    <View
      accessible
      role="img"
      aria-label={isCompleted ? _("{0}: goal reached", title) : title}
      style={styles.day}
    >
      <View style={styles.place}>
        <AnimationPulsation
          // Pulsates only if the goal is reached while the week is visible.
          isEnabled={isCompleted && firstStatus !== status}
          infinity={false}
          duration={WINNING_TIME}
          scale={1.4}
          style={[styles.circle, circle && styles[circle]]}
        >
          {isCompleted && <QVSvgCheck color="#fff" style={styles.check} />}
        </AnimationPulsation>
      </View>
      <FittedText text={title} style={[styles.name, status === "empty" && styles.nameOfEmpty]} />
    </View>
  );
};

const WINNING_TIME = 220;

const DailyGoalWeekStyles = createStyleSheet(({ colors, fonts }) => ({
  week: { flexDirection: "row", justifyContent: "center", width: "100%" },
  day: { flex: 1, maxWidth: { S_0: 56, L_744: 84, XXL_1024: 100 }, alignItems: "center" },
  place: {
    height: { S_0: 30, L_744: 50, XXL_1024: 60 },
    alignItems: "center",
    justifyContent: "center",
  },
  circle: {
    width: { S_0: 16, L_744: 25, XXL_1024: 28 },
    aspectRatio: 1,
    borderRadius: 30,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.darkGray,
  },
  begun: { backgroundColor: colors.success },
  missed: { backgroundColor: colors.error },
  completed: {
    width: { S_0: 30, L_744: 50, XXL_1024: 60 },
    backgroundColor: colors.success,
  },
  check: { width: "50%" },
  name: {
    marginTop: { S_0: 6, L_744: 10 },
    color: colors.text,
    fontSize: fonts.size.s,
    textAlign: "center",
  },
  nameOfEmpty: { color: colors.textDisabled },
}));
