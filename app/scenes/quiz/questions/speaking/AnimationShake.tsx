import { type ReactNode, useEffect, useState } from "react";
import { Animated } from "react-native";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";

const STRENGTH = 15;
const DURATION = 100;

/** Shakes its children once each time `isOn` becomes true. */
export const AnimationShake = ({ isOn, children }: { isOn: boolean; children: ReactNode }) => {
  const [translateX] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isOn) return;
    const steps = [STRENGTH, -STRENGTH, 0].map((toValue) =>
      Animated.timing(translateX, {
        toValue,
        duration: DURATION,
        useNativeDriver: hasNativeDriver,
      }),
    );
    const movement = Animated.sequence(steps);
    movement.start();
    return () => movement.reset();
  }, [isOn, translateX]);

  return <Animated.View style={{ transform: [{ translateX }] }}>{children}</Animated.View>;
};
