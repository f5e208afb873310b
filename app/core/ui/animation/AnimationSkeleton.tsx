/*
 * Runs an endless opacity pulse around its children. One animated value lives as long as the
 * component; the effect loops it from 1 down to `lowerThreshold` and back, and stops the loop on
 * unmount or before a changed prop starts a new one.
 */
import { memo, type ReactNode, useEffect, useState } from "react";
import { Animated } from "react-native";
import { hasNativeDriver } from "./hasNativeDriver";

interface AnimationSkeletonProps {
  lowerThreshold?: number;
  /** The time for returning to full opacity, in milliseconds. */
  duration?: number;
  children?: ReactNode;
}

/**
 * In milliseconds. With the default `duration`, a full cycle takes 1000 + 1000 = 2000 ms.
 */
const DIMMING_TIME = 1000;

/** Makes placeholders fade out and in again while data is loading. */
export const AnimationSkeleton = memo((props: AnimationSkeletonProps) => {
  const { lowerThreshold = 0.3, duration = 1000, children } = props;
  const [opacity] = useState(() => new Animated.Value(1));

  useEffect(() => {
    // `isInteraction: false` keeps this endless loop from holding back work queued in
    // `InteractionManager`.
    const leg = (toValue: number, time: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: time,
        useNativeDriver: hasNativeDriver,
        isInteraction: false,
      });
    const pulse = Animated.loop(
      Animated.sequence([leg(lowerThreshold, DIMMING_TIME), leg(1, duration)]),
    );
    pulse.start();
    return () => pulse.stop();
  }, [opacity, lowerThreshold, duration]);

  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
});
