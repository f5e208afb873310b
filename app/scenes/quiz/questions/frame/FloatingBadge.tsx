import { type Ref, type RefObject, useImperativeHandle, useState } from "react";
import { View } from "react-native";
import { frameOf } from "@/core/ui/frameOf";
import { useBreakpointValue } from "@/core/ui/theme";
import { BADGE_WIDTH, CorrectAnswerBadge } from "./CorrectAnswerBadge";
import { findPlace } from "./findPlace";
import { uncoveredViews } from "./Uncovered";

interface FloatingBadgeProps {
  /** Finds a new place for the badge. Call it after each change of the question. */
  ref: Ref<() => void>;
  /** The part of the screen in which the badge may be. */
  area: RefObject<View | null>;
  points?: number;
}

/** Shows the badge just above the footer, unless it would cover the solution there. */
export const FloatingBadge = ({ ref, area, points }: FloatingBadgeProps) => {
  const usualSize = useBreakpointValue(BADGE_WIDTH);
  const [{ left, top, size }, setPlace] = useState({ left: 0, top: 0, size: usualSize });

  useImperativeHandle(ref, () => () => {
    if (!area.current) return;
    const obstacles = [...uncoveredViews].flatMap(([{ current }, weight]) =>
      current ? [{ ...frameOf(current), weight }] : [],
    );
    const found = findPlace(frameOf(area.current), usualSize, obstacles);
    if (found.left !== left || found.top !== top || found.size !== size) setPlace(found);
  });
  return (
    <View style={{ position: "absolute", left, top }}>
      <CorrectAnswerBadge points={points} width={size} />
    </View>
  );
};
