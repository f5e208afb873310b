import { type ReactNode, useEffect, useState } from "react";
import { Animated, View } from "react-native";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { createStyleSheet, shadowMixin, useStyles } from "@/core/ui/theme";

interface ToastAlertProps {
  /** While true, the toast doesn't fade out. */
  isPermanentShow?: boolean;
  livingTime?: number;
  /** The distance from the bottom of the page. */
  bottomSpace?: number;
  children: ReactNode;
}

const SLIDING = { duration: 100, useNativeDriver: hasNativeDriver };
const FADING = { toValue: 0, duration: 200, useNativeDriver: hasNativeDriver };
/** How far below the bottom of the page the toast starts. */
const START = 40;

/** A message that slides in from below, stays for some seconds and fades out. */
export const ToastAlert = (props: ToastAlertProps) => {
  const { isPermanentShow = false, livingTime = 4000, bottomSpace = 20, children } = props;
  const styles = useStyles(ToastAlertStyles);
  const [isGone, setIsGone] = useState(false);
  // The toast stays while its button has the focus, because keyboard users need more time.
  const [isFocused, setIsFocused] = useState(false);
  const isStaying = isPermanentShow || isFocused;
  // Resets `isFocused`, because there is no blur event if the pressed button disappears.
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
