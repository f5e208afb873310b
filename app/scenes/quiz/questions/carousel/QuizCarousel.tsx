import { type ReactNode, useContext, useLayoutEffect, useRef, useState } from "react";
import { Animated, Easing, PanResponder, View } from "react-native";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { heightOf } from "@/scenes/shared/fitting/measuring";
import { useColumnWidth } from "../frame/columns";
import { Column } from "../frame/fitting";
import { useHardwareKeys } from "../frame/useHardwareKeys";

interface QuizCarouselProps {
  /** The length of the text on each slide. */
  lengths: readonly number[];
  defaultIndex?: number;
  /** Turns off swiping. */
  disabled?: boolean;
  /**
   * Renders a slide. The slides next to the current one are only rendered while the carousel moves.
   */
  renderItem: (index: number, isCurrent: boolean) => ReactNode;
  /** Called when the carousel starts to move to another slide. */
  onChange: (index: number) => void;
  /** Called when the carousel has reached another slide. */
  onSnap: (index: number) => void;
}

/** In layout points. A shorter movement is a tap, or scrolls the page. */
const SMALLEST_SWIPE = 10;
/** How much of the width a swipe must cover, unless it is faster than `QUICK`. */
const ENOUGH = 0.25;
const QUICK = 0.3;
const DURATION = 300;

const remainder = (page: number, count: number) => ((page % count) + count) % count;

/**
 * Slides that the learner can swipe in an endless loop. The carousel is as high as the current
 * slide.
 */
export const QuizCarousel = (props: QuizCarouselProps) => {
  const { lengths, defaultIndex = 0, disabled, renderItem } = props;
  const count = lengths.length;
  const styles = useStyles(QuizCarouselStyles);
  const width = useColumnWidth();
  // Page numbers go on after the last slide and below 0, so that the carousel never has to jump
  // back.
  const [page, setPage] = useState(defaultIndex);
  const [isMoving, setIsMoving] = useState(false);
  const [position] = useState(() => new Animated.Value(defaultIndex));
  const { picture, growth } = useContext(Column);
  const slides = useRef<View>(null);
  /** The heights of the slides that have been visible, without their pictures. */
  const textHeights = useRef<number[]>([]);
  const latest = useRef({ ...props, count, page, width });
  useLayoutEffect(() => {
    latest.current = { ...props, count, page, width };
    // Leaves enough room for the longest slide, so that nothing shrinks when the learner swipes.
    const index = remainder(page, count);
    const height = heightOf(slides.current) - heightOf(picture.current);
    textHeights.current[index] = height;
    const longest = Math.max(...lengths);
    const estimate = (height * longest) / (lengths[index] || 1);
    growth.current = Math.max(
      (textHeights.current[lengths.indexOf(longest)] ?? estimate) - height,
      0,
    );
    return () => {
      growth.current = 0;
    };
  });

  const [swipe] = useState(() => {
    let start = defaultIndex;

    const settle = (steps: number) => {
      const { count, onChange, onSnap, page } = latest.current;
      const target = page + steps;
      const index = remainder(target, count);
      if (steps !== 0) onChange(index);
      setPage(target);
      const way = Animated.timing(position, {
        toValue: target,
        duration: DURATION,
        easing: Easing.out(Easing.cubic),
        useNativeDriver: hasNativeDriver,
      });
      way.start(({ finished }) => {
        if (!finished) return;
        setIsMoving(false);
        if (steps !== 0) onSnap(index);
      });
    };

    const turn = (steps: number) => {
      if (latest.current.disabled || latest.current.count < 2) return;
      setIsMoving(true);
      settle(steps);
    };

    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
        latest.current.count > 1 && Math.abs(dx) > Math.max(SMALLEST_SWIPE, Math.abs(dy)),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        start = latest.current.page;
        // The carousel may still be moving after the last swipe.
        position.stopAnimation((value) => {
          start = value;
        });
        setIsMoving(true);
      },
      onPanResponderMove: (_event, { dx }) => position.setValue(start - dx / latest.current.width),
      onPanResponderRelease: (_event, { dx, vx }) => {
        const isFar = Math.abs(dx) > latest.current.width * ENOUGH || Math.abs(vx) > QUICK;
        settle(isFar ? -Math.sign(dx) : 0);
      },
      onPanResponderTerminate: () => settle(0),
    });
    return { panHandlers, turn };
  });
  useHardwareKeys((key) => {
    if (key === "ArrowRight") swipe.turn(1);
    if (key === "ArrowLeft") swipe.turn(-1);
  });

  if (count === 0) return null;
  const translateX = position.interpolate({ inputRange: [0, 1], outputRange: [0, -width] });
  const pages = isMoving ? [page - 1, page, page + 1] : [page];
  return (
    <View ref={slides} {...(disabled ? {} : swipe.panHandlers)} style={styles.window}>
      <Animated.View style={{ transform: [{ translateX }] }}>
        {pages.map((one) => (
          <View
            key={one}
            aria-hidden={one !== page}
            style={[{ width, left: one * width }, one !== page && styles.neighbour]}
          >
            {renderItem(remainder(one, count), one === page)}
          </View>
        ))}
      </Animated.View>
    </View>
  );
};

const QuizCarouselStyles = createStyleSheet(() => ({
  window: { overflow: "hidden", userSelect: "none" },
  neighbour: { position: "absolute", top: 0 },
}));
