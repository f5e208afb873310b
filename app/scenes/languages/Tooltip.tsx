/*
 * Positions a titled box below a given point and animates it into place. The vertical position is
 * a transform rather than a `top` style, because the native animation driver can't animate layout
 * properties.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Animated, Easing, Text, useWindowDimensions, View } from "react-native";
import { hasNativeDriver } from "@/core/ui/animation/hasNativeDriver";
import { Shrinkage, useBreakpointValue, useStyles } from "@/core/ui/theme";
import { useIsShortWindow } from "@/scenes/shared/hooks/useIsShortWindow";
import { LanguagesListStyles, TOOLTIP_MAX_HEIGHT } from "./LanguagesListStyles";

interface TooltipProps {
  /** The horizontal position of the arrow. */
  left: number;
  top: number;
  title?: string;
  children: ReactNode;
}

/**
 * The factor for the starting position: with `top` 100, the box starts at 130 and moves up by 30.
 */
const START = 1.3;
/**
 * `Easing.back` overshoots, so the box rises slightly past its target and settles back.
 */
const MOVE = { delay: 50, duration: 300, easing: Easing.out(Easing.back(1.4)) };
const BOTTOM_SPACE = 24;

/**
 * A box with an arrow at its top, which points at the element above. It slides up when it appears.
 */
export const Tooltip = ({ left, top, title, children }: TooltipProps) => {
  const styles = useStyles(LanguagesListStyles);
  const window = useWindowDimensions();
  const isShort = useIsShortWindow();
  // Keeps the box inside the window. With `top` 100 and a limit of 540, a window 800 high leaves
  // 676, so 540 applies; one 400 high leaves 276.
  const maxHeight = Math.min(
    useBreakpointValue(TOOLTIP_MAX_HEIGHT),
    window.height - top - BOTTOM_SPACE,
  );
  const [translateY] = useState(() => new Animated.Value(top * START));

  useEffect(() => {
    const move = Animated.timing(translateY, {
      ...MOVE,
      toValue: top,
      useNativeDriver: hasNativeDriver,
    });
    move.start();
    // Stops the old movement before one to a new `top` starts, and when the tooltip disappears.
    return () => move.stop();
  }, [translateY, top]);

  // With `box-none`, the container itself takes no touches, so presses beside the box reach what
  // lies behind it.
  return (
    <Animated.View
      pointerEvents="box-none"
      style={[styles.tooltip, { transform: [{ translateY }] }]}
    >
      <View style={[styles.box, isShort && styles.shortBox, { maxHeight }]}>
        {!!title && (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        )}
        <Shrinkage value={isShort ? 1 : 0}>{children}</Shrinkage>
      </View>
      <View style={[styles.arrow, { left }]} />
    </Animated.View>
  );
};
