import { type RefObject, useLayoutEffect, useState } from "react";
import { View } from "react-native";
import { frameOf } from "@/core/ui/frameOf";
import { useBreakpointValue } from "@/core/ui/theme";
import { BADGE_WIDTH, CorrectAnswerBadge } from "./CorrectAnswerBadge";
import { essentials } from "./Essential";
import { findPlace } from "./findPlace";

interface FloatingBadgeProps {
  /** The part of the screen in which the badge may be. */
  area: RefObject<View | null>;
  points?: number;
}

/** Shows the badge just above the footer, unless it would cover the solution there. */
export const FloatingBadge = ({ area, points }: FloatingBadgeProps) => {
  const size = useBreakpointValue(BADGE_WIDTH);
  const [{ left, top }, setPlace] = useState({ left: 0, top: 0 });

  // Runs each time the question renders, because its texts may have moved.
  useLayoutEffect(() => {
    if (!area.current) return;
    const obstacles = [...essentials].map(([view, weight]) => ({ ...frameOf(view), weight }));
    const found = findPlace(frameOf(area.current), size, obstacles);
    if (found.left !== left || found.top !== top) setPlace(found);
  });
  return (
    <View style={{ position: "absolute", left, top }}>
      <CorrectAnswerBadge points={points} />
    </View>
  );
};
