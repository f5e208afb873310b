import { type ReactNode, useEffect, useState } from "react";
import { Animated, type StyleProp, type ViewStyle } from "react-native";
import { hasNativeDriver } from "./hasNativeDriver";

interface AnimationPulsationProps {
  /** Before a single pulse, in milliseconds. */
  delay?: number;
  /** Of the way to the largest size, and of the way back. */
  duration?: number;
  isEnabled?: boolean;
  infinity?: boolean;
  /** Each change starts anew. */
  resetValue?: unknown;
  scale?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Its content grows and shrinks back: once, or for as long as it is shown. */
export const AnimationPulsation = (props: AnimationPulsationProps) => {
  const { delay = 0, duration = 800, isEnabled = true, infinity = true, scale = 1.2 } = props;
  const [size] = useState(() => new Animated.Value(1));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new resetValue asks for a new pulse.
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
