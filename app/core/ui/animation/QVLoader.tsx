/*
 * Covers its parent with a centered box that shows a looping loading animation. The box appears at
 * once, but the animation inside is at rest until a timer sets `isPlaying`. The overlay is a
 * single accessible element, which screen readers announce as a progress bar.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";
import { LottieAnimationType } from "@/core/shared/LottieAnimationType";
import { _ } from "@/i18n/_";
import { timers } from "@/platform/timers";
import { createStyleSheet, useStyles } from "../theme";
import { LottieAnimation } from "./LottieAnimation";

/** In milliseconds. The animation starts after this time, so that short waits show no movement. */
const STILL_FOR = 200;

const QVLoaderStyles = createStyleSheet(({ colors }) => ({
  overlay: {
    position: "absolute",
    inset: 0,
    zIndex: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  box: {
    zIndex: 2,
    width: { S_0: 160, L_744: 180, XXL_1024: 220 },
    height: { S_0: 160, L_744: 180, XXL_1024: 220 },
    borderRadius: 20,
    backgroundColor: colors.lightGray,
  },
  animation: { width: "100%", aspectRatio: 1 },
}));

export const QVLoader = () => {
  const styles = useStyles(QVLoaderStyles);
  const [isPlaying, setIsPlaying] = useState(false);

  // Starts the timer once, on mount. If the loader goes away sooner, say after 150 ms, the timer
  // is cancelled and nothing has moved.
  useEffect(() => {
    const timer = timers.after(STILL_FOR, () => setIsPlaying(true));
    return () => timers.cancel(timer);
  }, []);

  // `isPlaying` is what sets the animation going, 200 ms after mounting; `isLooped` then repeats
  // it.
  return (
    <View accessible style={styles.overlay} role="progressbar" aria-label={_("Loading")}>
      <View style={styles.box}>
        <LottieAnimation
          type={LottieAnimationType.COLORED_LOADER}
          style={styles.animation}
          isPlaying={isPlaying}
          autoPlay
          isLooped
        />
      </View>
    </View>
  );
};
