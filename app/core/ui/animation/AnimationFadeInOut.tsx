import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { Animated, type StyleProp, type ViewStyle } from "react-native";
import { hasNativeDriver } from "./hasNativeDriver";

interface AnimationFadeInOutProps {
  isFadeOut?: boolean;
  duration?: number;
  delay?: number;
  isEnabled?: boolean;
  /** Each change runs the fade again from its start. */
  resetValue?: unknown;
  completion?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const AnimationFadeInOut = (props: AnimationFadeInOutProps) => {
  const { isFadeOut = false, duration = 300, delay = 0, isEnabled = true, resetValue } = props;
  const start = isFadeOut ? 1 : 0;
  const [opacity] = useState(() => new Animated.Value(start));

  /** Reads the properties as they are when a fade starts; their changes alone start none. */
  const fade = useEffectEvent(() => {
    opacity.setValue(start);
    const animation = Animated.timing(opacity, {
      toValue: 1 - start,
      duration,
      delay,
      useNativeDriver: hasNativeDriver,
    });
    animation.start(({ finished }) => {
      if (finished) props.completion?.();
    });
    return () => animation.stop();
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new resetValue asks for a new fade.
  useEffect(() => (isEnabled ? fade() : undefined), [isEnabled, resetValue]);

  return <Animated.View style={[props.style, { opacity }]}>{props.children}</Animated.View>;
};
