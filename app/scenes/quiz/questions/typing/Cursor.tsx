import { useEffect, useState } from "react";
import { Animated } from "react-native";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { createStyleSheet, useStyles } from "@/core/ui/theme";

const HALF = 500;

/** Blinks at the position of the next letter. */
export const Cursor = () => {
  const styles = useStyles(CursorStyles);
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: HALF,
        useNativeDriver: hasNativeDriver,
        isInteraction: false,
      });
    const blinking = Animated.loop(Animated.sequence([fade(0), fade(1)]));
    blinking.start();
    return () => blinking.stop();
  }, [opacity]);
  return <Animated.View style={[styles.cursor, { opacity }]} />;
};

const CursorStyles = createStyleSheet(({ colors, fonts }) => ({
  cursor: { width: 2, height: fonts.size.xxxxl, backgroundColor: colors.primary },
}));
