/*
 * Drives 36 colored pieces with a single animated value that runs from 0 to 1 once after mounting.
 * Each piece derives its column, start, drift, turns and color from its index alone, so a new
 * render computes the same picture and doesn't disturb a running fall. The layer ignores touches,
 * so whatever lies below it stays usable.
 */
import { useEffect, useState } from "react";
import { Animated, useWindowDimensions, View } from "react-native";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";

const PIECES = Array.from({ length: 36 }, (_piece, index) => index);
const FALLING_TIME = 3000;

/** Returns a number between 0 and 1 that seems random: neighboring indexes get distant numbers. */
const spread = (index: number, step: number) => (index * step) % 1;

/** Confetti that falls once, over the whole page. */
export const Confetti = () => {
  const styles = useStyles(ConfettiStyles);
  const { primary, success, warning, error, purple } = useTheme().colors;
  const { width, height } = useWindowDimensions();
  // Created lazily and kept in state, so that later renders go on with the same value instead of
  // starting at 0 again.
  const [time] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const toValue = 1;
    // Just the transforms are animated, which the native driver supports; the left position is
    // fixed per piece.
    const rain = { toValue, duration: FALLING_TIME, useNativeDriver: hasNativeDriver };
    const animation = Animated.timing(time, rain);
    animation.start();
    return () => animation.stop();
  }, [time]);

  return (
    <View aria-hidden style={styles.sky}>
      {PIECES.map((index) => {
        // Lies between 0 and 0.5, so that the fall, which takes half of the range, ends before 1.
        // Index 3 gives 2.2647 % 1 = 0.2647, halved about 0.132, and lands at about 0.632.
        // Clamping holds a piece above the top edge before that span and below the bottom edge
        // after it.
        const start = spread(index, 0.7549) / 2;
        const fall = (from: number, to: number) => ({
          inputRange: [start, start + 0.5],
          outputRange: [from, to],
          extrapolate: "clamp" as const,
        });
        // Between one and three full turns: index 3 gives 360 + 3 * 180 = 900 degrees.
        const turns = `${360 + (index % 5) * 180}deg`;
        const transform = [
          { translateY: time.interpolate(fall(-30, height + 30)) },
          { translateX: time.interpolate(fall(0, ((index % 3) - 1) * 60)) },
          { rotate: time.interpolate({ inputRange: [0, 1], outputRange: ["0deg", turns] }) },
        ];
        const left = spread(index, 0.5698) * width;
        const colors = [primary, success, warning, error, purple];
        const backgroundColor = colors[index % colors.length];
        return (
          <Animated.View key={index} style={[styles.piece, { left, backgroundColor, transform }]} />
        );
      })}
    </View>
  );
};

const ConfettiStyles = createStyleSheet(() => ({
  sky: {
    position: "absolute",
    inset: 0,
    overflow: "hidden",
    pointerEvents: "none",
  },
  piece: {
    position: "absolute",
    width: { S_0: 9, L_744: 13 },
    height: { S_0: 15, L_744: 22 },
    borderRadius: 2,
  },
}));
