/*
 * Renders a progress bar in one of three forms: a moving stripe while loading, a fill that grows
 * from a given percentage, or a fill of fixed width. `QVProgress` caps the percentage, combines
 * the styles and picks the form. Only one form is mounted at a time, so an animated bar that
 * leaves the loading state starts its growth then, with the progress known at that moment.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { Animated, type StyleProp, View, type ViewStyle } from "react-native";
import { ProgressStatus } from "@/core/shared/ProgressStatus";
import { _ } from "@/i18n/_";
import { hasNativeDriver } from "../animation/hasNativeDriver";
import { createStyleSheet, useStyles, useTheme } from "../theme";
import { GradientView } from "./GradientView";

interface QVProgressProps {
  /** In percent. */
  progress?: number;
  variant?: ProgressStatus;
  /**
   * Applied after the style of the track, so it can override the height or the background.
   */
  variantStyleWrapper?: StyleProp<ViewStyle>;
  /**
   * Applied after the status color. A width set here has no effect, because the computed width
   * comes later.
   */
  variantStyleProgress?: StyleProp<ViewStyle>;
  loading?: boolean;
  /** The percentage from which the fill grows. If undefined or negative, it isn't animated. */
  animateFrom?: number;
  /**
   * In milliseconds. If undefined, it counts as 0: the fill is at its end at once, and
   * `onAnimationCompleted` is still called.
   */
  animationDuration?: number;
  /**
   * Called when the growth has run to its end; a bar that is loading or isn't animated doesn't
   * call it.
   */
  onAnimationCompleted?: () => void;
}

/**
 * Holds names instead of styles, because the styles come from a hook and exist only during a
 * render. `DEFAULT` has none and keeps the primary color of `progress`.
 */
const FILL_STYLES = {
  [ProgressStatus.DEFAULT]: undefined,
  [ProgressStatus.LEARNING]: "progressLearning",
  [ProgressStatus.NEED_REVIEW]: "progressNeedReview",
  [ProgressStatus.LEARNED]: "progressLearned",
  [ProgressStatus.WHITE]: "progressWhite",
} as const;

export const QVProgress = (props: QVProgressProps) => {
  const { variant = ProgressStatus.DEFAULT, loading = false, animateFrom = -1 } = props;
  const styles = useStyles(ProgressBarStyles);
  // 130 becomes 100, and a missing value becomes 0. Fractions are kept for the width and rounded
  // only for screen readers: 66.6 is drawn as 66.6% and announced as 67.
  const progress = Math.min(props.progress ?? 0, 100);
  const fillStyle = FILL_STYLES[variant];
  // Later entries win: the status color replaces the primary color, and the caller's style
  // replaces both.
  const fill = [styles.progress, fillStyle && styles[fillStyle], props.variantStyleProgress];

  return (
    <View
      collapsable={false}
      role="progressbar"
      aria-label={_("Progress")}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={loading ? undefined : Math.round(progress)}
      style={[styles.wrapper, props.variantStyleWrapper]}
    >
      {loading && <ProgressShimmer />}
      {!loading && animateFrom < 0 && <View style={[fill, { width: `${progress}%` }]} />}
      {!loading && animateFrom >= 0 && (
        <GrowingFill
          from={animateFrom}
          to={progress}
          duration={props.animationDuration ?? 0}
          onCompleted={props.onAnimationCompleted}
          style={fill}
        />
      )}
    </View>
  );
};

interface GrowingFillProps {
  from: number;
  to: number;
  duration: number;
  onCompleted?: () => void;
  style: StyleProp<ViewStyle>;
}

/** The filled part of the bar. It grows once, when it is first rendered. */
const GrowingFill = ({ from, to, duration, onCompleted, style }: GrowingFillProps) => {
  // The initializer runs only on mount, so a later change of `from` doesn't move the fill.
  const [percent] = useState(() => new Animated.Value(from));

  // An effect event reads the props without making them dependencies of the effect. If
  // `onCompleted` were a dependency, a caller that passes a new function on each render would
  // restart the growth and get more than one report.
  const grow = useEffectEvent(() => {
    const animation = Animated.timing(percent, { toValue: to, duration, useNativeDriver: false });
    // Stopping also ends the animation, but with `finished` false, so a bar that is removed
    // halfway doesn't report completion.
    animation.start(({ finished }) => {
      if (finished) onCompleted?.();
    });
    return () => animation.stop();
  });
  useEffect(() => grow(), []);

  // Turns the animated number into a CSS-like percentage: 45 becomes "45%".
  const width = percent.interpolate({ inputRange: [0, 100], outputRange: ["0%", "100%"] });
  return <Animated.View style={[style, { width }]} />;
};

/**
 * Milliseconds for one crossing of the bar.
 */
const SWEEP_TIME = 1000;

/** A soft gray stripe that keeps moving across the bar while the progress is loading. */
const ProgressShimmer = () => {
  const styles = useStyles(ProgressBarStyles);
  const { gray20, gray40 } = useTheme().colors;
  const [width, setWidth] = useState(0);
  // In widths of the bar. In browsers, each round of the loop starts from this initial value.
  const [place] = useState(() => new Animated.Value(-1));

  // Runs again when the width changes. The first run has the width 0, before layout, and leaves
  // the loop stopped.
  useEffect(() => {
    place.setValue(-1);
    const sweep = Animated.loop(
      Animated.timing(place, {
        toValue: 1,
        duration: SWEEP_TIME,
        useNativeDriver: hasNativeDriver,
        isInteraction: false,
      }),
    );
    if (width > 0) sweep.start();
    // Without this, the endless loop would go on after the bar has finished loading.
    return () => sweep.stop();
  }, [place, width]);

  // In a bar 200 wide, -1 moves the stripe by -200, just outside the left edge, 0 lets it cover
  // the bar, and 1 moves it by 200, just outside the right edge. Counting in bar widths keeps the
  // start value at -1 for every size.
  const translateX = place.interpolate({ inputRange: [-1, 1], outputRange: [-width, width] });

  return (
    <View
      style={styles.fullSize}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <Animated.View style={[styles.fullSize, { transform: [{ translateX }] }]}>
        <GradientView
          horizontal
          style={styles.fullSize}
          stopPointsArray={[
            { offset: 0, stopColor: gray20, stopOpacity: 0 },
            { offset: 0.5, stopColor: gray40, stopOpacity: 1 },
            { offset: 1, stopColor: gray20, stopOpacity: 0 },
          ]}
        />
      </Animated.View>
    </View>
  );
};

/**
 * Declared below the components that use it, which works because they read it only when they
 * render. `overflow` on the wrapper hides the stripe while it is outside the bar.
 */
export const ProgressBarStyles = createStyleSheet(({ colors }) => ({
  wrapper: {
    width: "100%",
    height: { S_0: 8, L_744: 10, XXL_1024: 14 },
    backgroundColor: colors.progressBackground,
    overflow: "hidden",
  },
  progress: { width: 0, height: "100%", backgroundColor: colors.primary },
  progressLearning: { backgroundColor: colors.success },
  progressNeedReview: { backgroundColor: colors.warning },
  progressLearned: { backgroundColor: colors.success },
  progressWhite: { backgroundColor: "#fff" },
  fullSize: { width: "100%", height: "100%" },
  cellProgressIcon: {
    position: "absolute",
    bottom: { S_0: 2, L_744: -2, XXL_1024: -4 },
    width: { S_0: 12, L_744: 16, XXL_1024: 24 },
    height: { S_0: 12, L_744: 16, XXL_1024: 24 },
    resizeMode: "contain",
  },
}));
