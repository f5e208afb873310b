/*
 * Draws an open ring and turns it endlessly for as long as it is mounted. One animated value runs
 * from 0 to 1 in a loop and is mapped to the angle.
 */
import { useEffect, useState } from "react";
import { Animated, Easing } from "react-native";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { Circle, Svg } from "@/core/ui/svg";
import { useTheme } from "@/core/ui/theme";

/**
 * The speed must be constant: with easing, the ring would slow down and speed up at the seam
 * between two turns.
 */
const TURN = { toValue: 1, duration: 900, easing: Easing.linear, useNativeDriver: hasNativeDriver };
const PLACE = { position: "absolute", inset: 0 } as const;

/** A loading indicator that fills its parent. */
export const SpinningCircle = ({ size }: { size: number }) => {
  const { colors } = useTheme();
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const spin = Animated.loop(Animated.timing(turn, TURN));
    spin.start();
    return () => spin.stop();
  }, [turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ["0deg", "360deg"] });
  // The circumference is about 6.28 times the radius, so a dash of 4.7 and a gap of 1.6 leave one
  // arc of about three quarters.
  const radius = size / 2 - 1;
  return (
    <Animated.View aria-hidden style={[PLACE, { transform: [{ rotate }] }]}>
      <Svg width={size} height={size}>
        <Circle
          cx={size / 2}
          cy={size / 2}
          r={radius}
          fill="none"
          stroke={colors.primary}
          strokeDasharray={[radius * 4.7, radius * 1.6]}
        />
      </Svg>
    </Animated.View>
  );
};
