import { useState } from "react";
import { Animated, type NativeTouchEvent, PanResponder } from "react-native";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";

/** In layout points. A shorter movement is a tap, or starts to scroll the list. */
const SMALLEST_SWIPE = 10;
const DURATION = 200;

/** Moving the mouse doesn't open a row: browsers would report a click on the row afterwards. */
const isMouse = (event: NativeTouchEvent & { type?: string }) => event.type === "mousemove";

/** Closes the row that was opened last. */
let closeLast = () => {};

/**
 * Closes the other open row, if any. Otherwise, a double tap on "Delete" could also press the
 * button of the next row, which moves up when the first one is deleted.
 */
function closeOther(close: () => void): void {
  if (closeLast !== close) closeLast();
  closeLast = close;
}

/**
 * Lets a row move to the left by `distance`, when the learner swipes or `open` is called. This
 * reveals whatever is placed beyond its right edge.
 */
export function useSwipedOpen(distance: number) {
  const [isOpen, setIsOpen] = useState(false);
  const [share] = useState(() => new Animated.Value(0));
  const [{ panHandlers, open }] = useState(() => {
    let start = 0;
    const close = () => open(false);

    const open = (isWanted: boolean) => {
      // The next swipe starts at this position. On phones, `stopAnimation` reports it too late,
      // after the swipe's first moves.
      start = isWanted ? 1 : 0;
      if (isWanted) {
        closeOther(close);
        setIsOpen(true);
      }
      const way = Animated.timing(share, {
        toValue: isWanted ? 1 : 0,
        duration: DURATION,
        useNativeDriver: hasNativeDriver,
      });
      way.start(({ finished }) => finished && setIsOpen(isWanted));
    };

    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: ({ nativeEvent }, { dx, dy }) =>
        !isMouse(nativeEvent) && Math.abs(dx) > Math.max(SMALLEST_SWIPE, Math.abs(dy)),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        share.stopAnimation((value) => {
          start = value;
        });
        closeOther(close);
        setIsOpen(true);
      },
      onPanResponderMove: (_event, { dx }) =>
        share.setValue(Math.min(Math.max(start - dx / distance, 0), 1)),
      onPanResponderRelease: (_event, { dx }) => open(start - dx / distance > 0.5),
      onPanResponderTerminate: close,
    });
    return { panHandlers, open };
  });

  const translateX = share.interpolate({ inputRange: [0, 1], outputRange: [0, -distance] });
  return { isOpen, open, panHandlers, moved: { transform: [{ translateX }] } };
}
