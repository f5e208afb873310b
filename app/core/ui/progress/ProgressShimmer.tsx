/*
 * Slides a gradient stripe within a box that clips it. The box reports its width through
 * `onLayout`, and the effect uses that width as the range of the movement, so a new width stops
 * the running loop and starts another one.
 */
import { useEffect, useState } from "react";
import { Animated, View } from "react-native";
import { hasNativeDriver } from "../animation/hasNativeDriver";
import { useStyles, useTheme } from "../theme";
import { GradientView } from "./GradientView";
import { ProgressBarStyles } from "./ProgressBarStyles";

const SWEEP_TIME = 1000;

/** A soft grey stripe that crosses the bar without end. */
export const ProgressShimmer = () => {
  const styles = useStyles(ProgressBarStyles);
  const { gray20, gray40 } = useTheme().colors;
  const [width, setWidth] = useState(0);
  const [translateX] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // Puts the stripe just outside the left edge: in a box 200 wide, it is moved by -200.
    translateX.setValue(-width);
    // The loop doesn't count as an interaction; otherwise it would hold back work that waits in
    // `InteractionManager` for as long as it runs.
    const sweep = Animated.loop(
      Animated.timing(translateX, {
        toValue: width,
        duration: SWEEP_TIME,
        useNativeDriver: hasNativeDriver,
        isInteraction: false,
      }),
    );
    // The width is 0 until the first layout, and then there is no distance to move.
    if (width > 0) sweep.start();
    return () => sweep.stop();
  }, [translateX, width]);

  return (
    <View style={styles.loader} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Animated.View style={[styles.fullSize, { transform: [{ translateX }] }]}>
        <GradientView
          horizontal
          style={styles.fullSize}
          stopPointsArray={[
            { offset: 0, stopColor: gray20, stopOpacity: 0 },
            { offset: 0.5, stopColor: gray40, stopOpacity: 1 },
            { offset: 1, stopColor: gray20, stopOpacity: 0 },
          ]}
        />
      </Animated.View>
    </View>
  );
};
