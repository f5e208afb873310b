import { useEffect, useEffectEvent, useState } from "react";
import { Animated, Easing, type StyleProp, Text, type TextStyle } from "react-native";

interface CountUpProps {
  to: number;
  /** In milliseconds. */
  duration: number;
  /** Called when the animation has ended, even if `to` is 0. */
  onEnd?: () => void;
  style?: StyleProp<TextStyle>;
}

/** A number that grows from 0 and slows down towards its end. */
export const CountUp = ({ to, duration, onEnd, style }: CountUpProps) => {
  const [count, setCount] = useState(0);
  const reportEnd = useEffectEvent(() => onEnd?.());

  useEffect(() => {
    const value = new Animated.Value(0);
    // Rounded down, so that the last point appears at the very end, with the last note of the
    // melody.
    value.addListener((state) => setCount(Math.floor(state.value)));
    const growth = Animated.timing(value, {
      toValue: to,
      duration,
      easing: Easing.out(Easing.quad),
      useNativeDriver: false,
    });
    growth.start(({ finished }) => {
      if (finished) reportEnd();
    });
    return () => growth.stop();
  }, [to, duration]);

  return (
    <Text aria-label={`+${to}`} style={style}>
      +{count}
    </Text>
  );
};
