import { useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import { Animated, Easing, type View } from "react-native";
import type { ScreenFrame } from "@/core/routes/RouteParams";
import { ANIMATION_TIMINGS } from "@/core/ui/animation/ANIMATION_TIMINGS";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { frameOf } from "@/core/ui/frameOf";
import { timers } from "@/platform/timers";

const { poster_appear } = ANIMATION_TIMINGS.details;

/** Returns the transforms that make the frame `to` look like the frame `from`. */
const offsetOf = (from: ScreenFrame, to: ScreenFrame) => ({
  translateX: from.x + from.width / 2 - to.x - to.width / 2,
  translateY: from.y + from.height / 2 - to.y - to.height / 2,
  scaleX: from.width / to.width,
  scaleY: from.height / to.height,
});

/**
 * Makes the poster of the page grow out of the smaller one that was pressed. The poster is laid out
 * invisibly in its final place, then animated from the frame `from`. Without `from`, it simply
 * appears.
 */
export function useGrowingPoster(isThere: boolean, from?: ScreenFrame) {
  const poster = useRef<View>(null);
  const [growth] = useState(() => new Animated.Value(0));
  const [start, setStart] = useState<ReturnType<typeof offsetOf>>();
  const [isInPlace, setIsInPlace] = useState(false);

  const grow = useEffectEvent(() => {
    if (!poster.current) return;
    const place = frameOf(poster.current);
    const isKnown = from && from.width > 0 && place.width > 0;
    setStart(offsetOf(isKnown ? from : place, place));
    const arrive = () => setIsInPlace(true);
    const growing = Animated.timing(growth, {
      toValue: 1,
      duration: poster_appear,
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
    });
    growing.start(hasNativeDriver ? arrive : undefined);
    // Browsers report the end of the animation too late. With a timer, the rest of the page appears
    // together with the last frame.
    if (!hasNativeDriver) timers.after(poster_appear, arrive);
  });
  useLayoutEffect(() => {
    if (isThere) grow();
  }, [isThere]);

  const towards = (end: number, first = end) =>
    growth.interpolate({ inputRange: [0, 1], outputRange: [first, end] });
  const motion = {
    opacity: start ? 1 : 0,
    transform: [
      { translateX: towards(0, start?.translateX) },
      { translateY: towards(0, start?.translateY) },
      { scaleX: towards(1, start?.scaleX) },
      { scaleY: towards(1, start?.scaleY) },
    ],
  };
  return { poster, motion, isInPlace };
}
