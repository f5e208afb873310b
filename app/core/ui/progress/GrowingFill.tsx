/*
 * Animates the width of a bar from one percentage to another. The start value is kept in state and
 * the effect has no dependencies, so new values of `from`, `to` or `duration` change nothing until
 * the component is mounted again.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { Animated, type StyleProp, type ViewStyle } from "react-native";

interface GrowingFillProps {
  from: number;
  to: number;
  duration: number;
  onCompleted?: () => void;
  style: StyleProp<ViewStyle>;
}

/** Grows once, when it is first shown. */
export const GrowingFill = ({ from, to, duration, onCompleted, style }: GrowingFillProps) => {
  const [percent] = useState(() => new Animated.Value(from));

  const grow = useEffectEvent(() => {
    // The native driver can't animate `width`, because it is a layout property.
    const animation = Animated.timing(percent, { toValue: to, duration, useNativeDriver: false });
    // `finished` is false if the cleanup stops the animation, so a bar that is removed early
    // reports nothing.
    animation.start(({ finished }) => {
      if (finished) onCompleted?.();
    });
    return () => animation.stop();
  });
  useEffect(() => grow(), []);

  const width = percent.interpolate({ inputRange: [0, 100], outputRange: ["0%", "100%"] });
  return <Animated.View style={[style, { width }]} />;
};
