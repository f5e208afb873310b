import { type ReactNode, useEffect, useState } from "react";
import { Animated, View } from "react-native";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { createStyleSheet, shadowMixin, useStyles } from "@/core/ui/theme";

interface ToastAlertProps {
  /** As long as it is true the toast doesn't fade. */
  isPermanentShow?: boolean;
  livingTime?: number;
  /** Above the lower edge. */
  bottomSpace?: number;
  children: ReactNode;
}

const SLIDING = { duration: 100, useNativeDriver: hasNativeDriver };
const FADING = { toValue: 0, duration: 200, useNativeDriver: hasNativeDriver };
/** Where it comes from, below the edge. */
const START = 40;

/** Slides in from below, stays for some seconds, and fades. */
export const ToastAlert = (props: ToastAlertProps) => {
  const { isPermanentShow = false, livingTime = 4000, bottomSpace = 20, children } = props;
  const styles = useStyles(ToastAlertStyles);
  const [isGone, setIsGone] = useState(false);
  // Whoever comes by keyboard needs its time.
  const [isFocused, setIsFocused] = useState(false);
  const isStaying = isPermanentShow || isFocused;
  // A button that is gone once it has done its work takes the focus with it, and no event tells it.
  useEffect(() => {
    if (isPermanentShow) return () => setIsFocused(false);
  }, [isPermanentShow]);
  const [translateY] = useState(() => new Animated.Value(START + bottomSpace));
  const [opacity] = useState(() => new Animated.Value(1));

  useEffect(() => {
    const slide = Animated.timing(translateY, { ...SLIDING, toValue: 0 });
    slide.start();
    return () => slide.stop();
  }, [translateY]);

  useEffect(() => {
    opacity.setValue(1);
    if (isStaying) return;
    const fade = Animated.timing(opacity, { ...FADING, delay: SLIDING.duration + livingTime });
    fade.start(({ finished }) => setIsGone(finished));
    return () => fade.stop();
  }, [isStaying, livingTime, opacity]);

  if (isGone) return null;
  return (
    <View pointerEvents="box-none" style={[styles.place, { bottom: bottomSpace }]}>
      <Animated.View
        aria-live="polite"
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[styles.box, { opacity, transform: [{ translateY }] }]}
      >
        {children}
      </Animated.View>
    </View>
  );
};

const ToastAlertStyles = createStyleSheet((theme) => ({
  place: { position: "absolute", zIndex: 1, left: 10, right: 10, alignItems: "center" },
  box: {
    minWidth: 200,
    padding: 20,
    borderRadius: 12,
    backgroundColor: theme.colors.background,
    ...shadowMixin(8, { theme, opacity: 0.3 }),
  },
}));
