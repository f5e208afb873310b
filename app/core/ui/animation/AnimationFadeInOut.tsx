import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { Animated, type StyleProp, type ViewStyle } from "react-native";
import { hasNativeDriver } from "./hasNativeDriver";

interface AnimationFadeInOutProps {
  isFadeOut?: boolean;
  duration?: number;
  delay?: number;
  isEnabled?: boolean;
  /** Each change of this value restarts the fade. */
  resetValue?: unknown;
  completion?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const AnimationFadeInOut = (props: AnimationFadeInOutProps) => {
  const { isFadeOut = false, duration = 300, delay = 0, isEnabled = true, resetValue } = props;
  const start = isFadeOut ? 1 : 0;
  const [opacity] = useState(() => new Animated.Value(start));

  /** This is an effect event, so that changes of the other props don't restart the fade. */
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new resetValue restarts the fade.
  useEffect(() => (isEnabled ? fade() : undefined), [isEnabled, resetValue]);

  return <Animated.View style={[props.style, { opacity }]}>{props.children}</Animated.View>;
};
