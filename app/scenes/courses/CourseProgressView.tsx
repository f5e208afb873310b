/*
 * Shows the progress in a course as a ring around a number, or around a check mark once the course
 * is complete. `CourseProgressView` decides whether there is anything to show, and `Ring` draws
 * it. `useGrowing` supplies the number for both the arc and the label, so they move together,
 * while screen readers get the final value at once.
 */
import { useEffect, useState } from "react";
import { Animated, Easing, Text, View } from "react-native";
import type { EntityProgressManager } from "@/catalogue/progress/EntityProgressManager";
import { QVSvgCheck } from "@/core/ui/icons/QVSvgCheck";
import { Circle, Svg } from "@/core/ui/svg";
import { createStyleSheet, useBreakpointValue, useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { progressColor } from "@/scenes/shared/progress/progressColor";

/**
 * The native driver is off because the value is read by a listener and copied into React state.
 */
const GROWTH = { duration: 500, easing: Easing.out(Easing.cubic), useNativeDriver: false };

/** Animates a number towards `percentage`, in whole steps. */
function useGrowing(percentage: number): number {
  // Kept across renders, so a change from 40 to 55 continues from 40 instead of starting again at
  // 0.
  const [value] = useState(() => new Animated.Value(0));
  const [shown, setShown] = useState(0);
  useEffect(() => {
    const listener = value.addListener((state) => setShown(Math.round(state.value)));
    const growth = Animated.timing(value, { ...GROWTH, toValue: percentage });
    growth.start();
    // Runs on unmount and before each new percentage, so that two animations never drive the value
    // at once and no old listener stays behind.
    return () => {
      growth.stop();
      value.removeListener(listener);
    };
  }, [value, percentage]);
  return shown;
}

/** A ring with the learner's progress in a course. Renders nothing before the course is started. */
export const CourseProgressView = ({ progress }: { progress: EntityProgressManager }) => {
  const theme = useTheme();
  const percentage = progress.getLearningProgress();
  if (progress.getIsLoadingProgress() || percentage === 0) return null;
  return <Ring percentage={percentage} color={progressColor(progress, theme)} />;
};

const Ring = ({ percentage, color }: { percentage: number; color: string }) => {
  const styles = useStyles(RingStyles);
  const size = useBreakpointValue({ S_0: 54, L_744: 65, XXL_1024: 78 });
  const strokeWidth = useBreakpointValue({ S_0: 6, L_744: 8, XXL_1024: 10 });
  const shown = useGrowing(percentage);
  // Compare the exact percentage, too: 99.6 is shown as 100%, but the last word is still missing.
  const isDone = percentage >= 100 && shown >= 100;
  // A stroke is centered on its outline, so half of it lies outside the radius. With a size of 54
  // and a stroke of 6, the radius is 24, and the outer edge at 27 just fits.
  const radius = (size - strokeWidth) / 2;
  // The circumference, about 150.8 for a radius of 24. At 25%, the dash is 37.7 long. The gap
  // after it is a full circumference, so no second dash appears.
  const length = 2 * Math.PI * radius;
  const circle = { cx: size / 2, cy: size / 2, r: radius, strokeWidth, fill: "none" };

  return (
    <View
      accessible
      role="progressbar"
      aria-label={_("Progress")}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percentage)}
      style={[styles.box, { width: size, height: size }]}
    >
      <View style={styles.ring}>
        <Svg width={size} height={size}>
          <Circle {...circle} stroke="#fff" />
          <Circle
            {...circle}
            stroke={color}
            strokeLinecap="round"
            strokeDasharray={[(length * shown) / 100, length]}
          />
        </Svg>
      </View>
      {isDone ? (
        <QVSvgCheck style={styles.check} />
      ) : (
        <Text style={styles.text}>{`${shown}%`}</Text>
      )}
    </View>
  );
};

/**
 * Only the wrapper of the SVG is rotated, so the label stays upright. Its absolute position lets
 * the label sit in the center of the ring.
 */
const RingStyles = createStyleSheet(({ colors, fonts }) => ({
  box: { alignItems: "center", justifyContent: "center" },
  /** The outline of an SVG circle starts on the right. This makes it start at the top. */
  ring: { position: "absolute", transform: [{ rotate: "-90deg" }] },
  check: { width: { S_0: 22, L_744: 27, XXL_1024: 32 }, color: colors.text },
  text: { color: colors.text, fontSize: fonts.size.s, fontWeight: fonts.weight.bold },
}));
