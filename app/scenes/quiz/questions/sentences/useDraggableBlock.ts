import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { Animated, PanResponder } from "react-native";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { hasClicks } from "./dragging";
import type { Place } from "./layOutWords";

export interface DraggableBlockProps {
  place: Place;
  onPress: () => void;
  /** Called with the position of the block while it is dragged. */
  onMove: (place: Place) => void;
  onDrop: () => void;
}

/** In layout points. A shorter movement is a press. */
const SMALLEST_MOVE = 6;

/** Moves a block smoothly to its place, and lets the learner drag it. */
export function useDraggableBlock(props: DraggableBlockProps) {
  const { x, y } = props.place;
  const [position] = useState(() => new Animated.ValueXY({ x, y }));
  const [isDragged, setIsDragged] = useState(false);
  const latest = useRef(props);
  useLayoutEffect(() => {
    latest.current = props;
  });

  useEffect(() => {
    if (isDragged) return;
    const way = Animated.spring(position, {
      toValue: { x, y },
      speed: 24,
      bounciness: 4,
      useNativeDriver: hasNativeDriver,
    });
    way.start();
    return () => way.stop();
  }, [position, isDragged, x, y]);

  const [gestures] = useState(() => {
    let start: Place = { x: 0, y: 0 };
    let isMoving = false;

    const end = (isPress: boolean) => {
      if (isMoving) latest.current.onDrop();
      else if (isPress && !hasClicks) latest.current.onPress();
      setIsDragged(false);
    };
    const { panHandlers } = PanResponder.create({
      // Takes over with the first touch. Otherwise, the page could start to scroll and end the
      // drag.
      onStartShouldSetPanResponderCapture: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        start = latest.current.place;
        isMoving = false;
      },
      onPanResponderMove: (_event, { dx, dy }) => {
        if (!isMoving && Math.hypot(dx, dy) < SMALLEST_MOVE) return;
        if (!isMoving) setIsDragged(true);
        isMoving = true;
        const place = { x: start.x + dx, y: start.y + dy };
        position.setValue(place);
        latest.current.onMove(place);
      },
      onPanResponderRelease: () => end(true),
      onPanResponderTerminate: () => end(false),
    });
    /**
     * Handles clicks, also those of keyboards and screen readers. Ignores the click that ends a
     * drag.
     */
    const press = () => {
      if (!isMoving) latest.current.onPress();
      isMoving = false;
    };
    return { panHandlers, press };
  });

  return { ...gestures, position, isDragged };
}
