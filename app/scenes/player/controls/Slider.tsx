import { Image } from "expo-image";
import { useEffect, useRef, useState } from "react";
import { Animated, type GestureResponderEvent, View } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import type { AbstractPlayerController } from "@/player/control/AbstractPlayerController";

interface SliderProps {
  controller: AbstractPlayerController;
  /** The playback position as a text, for screen readers. */
  text: string;
}

/** In seconds. Keyboards and screen readers move the position by this much at a time. */
const STEP = 5;
/** In layout points. A shorter movement is a tap. */
const SMALLEST_MOVE = 4;

/** Shows the playback position. Learners can tap or drag to change it. */
export const Slider = ({ controller, text }: SliderProps) => {
  const styles = useStyles(SliderStyles);
  const [width, setWidth] = useState(0);
  const touch = useTouch(controller, width);
  const fraction = useFraction(controller);
  const x = Animated.multiply(fraction, width);

  const jump = (seconds: number) => {
    const { position, duration } = controller.state.getState();
    controller.seekEnd(Math.min(Math.max(position + seconds, 0), duration));
  };

  return (
    <View
      role="slider"
      aria-label={_("Playback position")}
      aria-valuetext={text}
      tabIndex={0}
      accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
      onAccessibilityAction={({ nativeEvent }) =>
        jump(nativeEvent.actionName === "increment" ? STEP : -STEP)
      }
      {...onArrowKeys(jump)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      {...touch}
      style={styles.touchArea}
    >
      <View style={styles.track}>
        <Animated.View
          style={[
            styles.filled,
            { width, transform: [{ translateX: Animated.subtract(x, width) }] },
          ]}
        />
      </View>
      <Animated.View style={[styles.thumb, { transform: [{ translateX: x }] }]}>
        <Image
          source={IMAGE_ASSETS.PLAYER_TUMBLE}
          aria-hidden
          contentFit="contain"
          style={styles.thumbImage}
        />
      </Animated.View>
    </View>
  );
};

/**
 * Returns the position as a fraction of the duration. The value is animated, because the position
 * changes twenty times a second, which is too often for re-rendering.
 */
function useFraction({ state }: AbstractPlayerController) {
  const [fraction] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const follow = ({ position, duration } = state.getState()) =>
      fraction.setValue(duration > 0 ? Math.min(Math.max(position / duration, 0), 1) : 0);
    follow();
    return state.subscribe((next) => follow(next));
  }, [fraction, state]);
  return fraction;
}

function useTouch(controller: AbstractPlayerController, width: number) {
  const drag = useRef({ left: 0, start: 0, isMoving: false });
  const duration = () => controller.state.getState().duration;
  const isReady = () => width > 0 && duration() > 0;
  const placeOf = ({ nativeEvent }: GestureResponderEvent) => {
    const share = (nativeEvent.pageX - drag.current.left) / width;
    return Math.min(Math.max(share, 0), 1) * duration();
  };
  const finish = (event: GestureResponderEvent) => {
    const place = placeOf(event);
    controller.onSeek(place);
    controller.seekEnd(place);
  };

  return {
    onStartShouldSetResponder: isReady,
    onMoveShouldSetResponder: isReady,
    onResponderTerminationRequest: () => false,
    onResponderGrant({ nativeEvent }: GestureResponderEvent) {
      const left = nativeEvent.pageX - nativeEvent.locationX;
      drag.current = { left, start: nativeEvent.pageX, isMoving: false };
    },
    onResponderMove(event: GestureResponderEvent) {
      const isFar = Math.abs(event.nativeEvent.pageX - drag.current.start) > SMALLEST_MOVE;
      if (!drag.current.isMoving && !isFar) return;
      if (!drag.current.isMoving) controller.seekStart();
      drag.current.isMoving = true;
      controller.onSeek(placeOf(event));
    },
    onResponderRelease: finish,
    onResponderTerminate: finish,
  };
}

/** Moves the position with the arrow keys. Browsers don't support `accessibilityActions`. */
function onArrowKeys(jump: (seconds: number) => void): object {
  const steps: Partial<Record<string, number>> = { ArrowRight: STEP, ArrowLeft: -STEP };
  return {
    onKeyDown({ key }: { key: string }) {
      if (steps[key]) jump(steps[key]);
    },
  };
}

const THUMB_SIZE = 20;

const SliderStyles = createStyleSheet(({ colors }) => ({
  touchArea: { flex: 1, height: 48, justifyContent: "center" },
  track: {
    height: 4,
    overflow: "hidden",
    borderRadius: 2,
    backgroundColor: colors.progressBackground,
    pointerEvents: "none",
  },
  filled: { height: 4, backgroundColor: colors.primary },
  thumb: {
    position: "absolute",
    left: -THUMB_SIZE / 2,
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    pointerEvents: "none",
  },
  thumbImage: { width: THUMB_SIZE, height: THUMB_SIZE },
}));
