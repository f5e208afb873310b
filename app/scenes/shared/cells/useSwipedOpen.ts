import { useState } from "react";
import { Animated, type NativeTouchEvent, PanResponder } from "react-native";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";

/** A shorter way is a tap, or begins to scroll the list. */
const SMALLEST_SWIPE = 10;
const DURATION = 200;

/** After which a browser would report a click on the row. */
const isMouse = (event: NativeTouchEvent & { type?: string }) => event.type === "mousemove";

/** Of the row that was opened last. */
let closeLast = () => {};

/** Else a hurried second press on the button of a row that goes would meet that of the next one. */
function closeOther(close: () => void): void {
  if (closeLast !== close) closeLast();
  closeLast = close;
}

/** A row that a finger, or `open`, moves aside by a distance; what stands behind its end is seen then. */
export function useSwipedOpen(distance: number) {
  const [isOpen, setIsOpen] = useState(false);
  const [share] = useState(() => new Animated.Value(0));
  const [{ panHandlers, open }] = useState(() => {
    let start = 0;
    const close = () => open(false);

    const open = (isWanted: boolean) => {
      // Phones tell where it stands only after the finger's first moves.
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
