import { type ReactNode, useEffect, useState } from "react";
import { Animated, type StyleProp, type ViewStyle } from "react-native";
import { hasNativeDriver } from "./hasNativeDriver";

interface AnimationPulsationProps {
  /** In milliseconds. Ignored if `infinity` is true. */
  delay?: number;
  /** The time for growing, in milliseconds. Shrinking takes just as long. */
  duration?: number;
  isEnabled?: boolean;
  infinity?: boolean;
  /** Each change of this value restarts the animation. */
  resetValue?: unknown;
  scale?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Makes its children grow and shrink back: once, or repeatedly if `infinity` is true. */
export const AnimationPulsation = (props: AnimationPulsationProps) => {
  const { delay = 0, duration = 800, isEnabled = true, infinity = true, scale = 1.2 } = props;
  const [size] = useState(() => new Animated.Value(1));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new resetValue restarts the pulse.
  useEffect(() => {
    size.setValue(1);
    if (!isEnabled) return;
    const leg = (toValue: number) =>
      Animated.timing(size, { toValue, duration, useNativeDriver: hasNativeDriver });
    const pulse = Animated.sequence([leg(scale), leg(1)]);
    const animation = infinity
      ? Animated.loop(pulse)
      : Animated.sequence([Animated.delay(delay), pulse]);
    animation.start();
    return () => animation.stop();
  }, [size, delay, duration, isEnabled, infinity, scale, props.resetValue]);

  return (
    <Animated.View style={[props.style, { transform: [{ scale: size }] }]}>
      {props.children}
    </Animated.View>
  );
};
