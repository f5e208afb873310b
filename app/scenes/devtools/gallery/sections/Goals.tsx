import { useState } from "react";
import type { DailyGoalCalendarDayType } from "@/core/stores/DailyGoalStore";
import { LinkButton } from "@/core/ui/buttons/LinkButton";
import { DailyGoalProgress } from "@/scenes/shared/dailyGoal/DailyGoalProgress";
import { DailyGoalStreak } from "@/scenes/shared/dailyGoal/DailyGoalStreak";
import { DailyGoalWeek } from "@/scenes/shared/dailyGoal/DailyGoalWeek";
import { GallerySection } from "../GallerySection";

const weekWith = (today: DailyGoalCalendarDayType["status"]): DailyGoalCalendarDayType[] => [
  { name: "Mon", status: "completed", isCurrent: false },
  { name: "Tue", status: "missed", isCurrent: false },
  { name: "Wed", status: "active", isCurrent: false },
  { name: "Thu", status: today, isCurrent: true },
  { name: "Fri", status: "empty", isCurrent: false },
];

export const Goals = () => {
  const [isReached, setIsReached] = useState(false);
  return (
    <GallerySection title="Goal of the day">
      <DailyGoalProgress progress={isReached ? 100 : 60} isAnimate />
      <DailyGoalWeek calendar={weekWith(isReached ? "completed" : "current")} />
      <LinkButton title="Reach the goal" onPress={() => setIsReached(!isReached)} />
      <DailyGoalStreak streak={4} />
      <DailyGoalStreak streak={12} isFrozen />
    </GallerySection>
  );
};
