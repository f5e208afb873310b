import { useLayoutEffect, useRef, useState } from "react";
import { PanResponder, useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

interface Position {
  left: number;
  top: number;
}

const START: Position = { left: 50, top: 50 };
/** In layout points. A shorter movement is a press. */
const SMALLEST_MOVE = 6;
/** While the window is dragged, its top is this far above the finger. */
const GRIP = 110;
/** At least this much of the window's top stays visible, so that it can be dragged back. */
const SMALLEST_IN_SIGHT = 60;

const between = (value: number, least: number, most: number) =>
  Math.max(least, Math.min(value, most));

/** Makes a window draggable. Returns its position, limited so that its top stays visible. */
export function useDragging(width: number) {
  const [position, setPosition] = useState(START);
  const screen = useWindowDimensions();
  const insets = useSafeAreaInsets();
  // Limited at each render, because the screen may have been rotated.
  const shown: Position = {
    left: between(position.left, 0, screen.width - width),
    top: between(position.top, insets.top, screen.height - SMALLEST_IN_SIGHT),
  };
  const latest = useRef(shown);
  useLayoutEffect(() => {
    latest.current = shown;
  });

  const [{ panHandlers }] = useState(() => {
    let distance = 0;
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.hypot(dx, dy) > SMALLEST_MOVE,
      onPanResponderGrant: (_event, { x0 }) => {
        distance = x0 - latest.current.left;
      },
      onPanResponderMove: (_event, { moveX, moveY }) =>
        setPosition({ left: moveX - distance, top: moveY - GRIP }),
    });
  });
  return { position: shown, panHandlers };
}
