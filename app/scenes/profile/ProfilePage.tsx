import { useIsFocused } from "@react-navigation/native";
import { useEffect, useLayoutEffect, useState } from "react";
import { ScrollView } from "react-native";
import { useStore } from "zustand";
import { inBackground } from "@/api/inBackground";
import { DevTools } from "@/core/developer/DevTools";
import { HapticAction } from "@/core/haptics/HapticAction";
import { HapticType } from "@/core/haptics/HapticType";
import { DateManager } from "@/core/helpers/DateManager";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { DailyGoalManager } from "@/learning/dailyGoal/DailyGoalManager";
import { timers } from "@/platform/timers";
import { DailyGoalProgress } from "@/scenes/shared/dailyGoal/DailyGoalProgress";
import { DailyGoalStreak } from "@/scenes/shared/dailyGoal/DailyGoalStreak";
import { DailyGoalWeek } from "@/scenes/shared/dailyGoal/DailyGoalWeek";
import { BarButtonSettings } from "@/scenes/shared/headers/BarButton";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { FreezeSection } from "./FreezeSection";
import { StatisticsSection } from "./StatisticsSection";
import { UserInfoSection } from "./UserInfoSection";

/** Shows the learner's statistics, daily goal and streak. */
export const ProfilePage = () => {
  const styles = useStyles(ProfilePageStyles);
  const { dailyGoalData, statistic, week } = useStore(DailyGoalStore);
  useToday();
  useSettingsButton();

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.sections}>
      <UserInfoSection bestStreak={statistic.bestStreak} />
      <StatisticsSection statistic={statistic} />
      <DailyGoalProgress progress={dailyGoalData.progress} />
      <DailyGoalWeek calendar={week} />
      <DailyGoalStreak streak={dailyGoalData.streak} isFrozen={dailyGoalData.isFrozen} />
      <FreezeSection isActive={dailyGoalData.isFrozen} />
    </ScrollView>
  );
};

/** Shows the new day at midnight, even if the server can't be reached. */
function useToday(): void {
  const isInFront = useIsFocused();
  const [midnights, setMidnights] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again after each midnight
  useEffect(() => {
    if (!isInFront) return;
    inBackground(new DailyGoalManager().showToday(), [LogTag.DAILY_GOAL]);
    const dates = new DateManager();
    const midnight = dates.getDateFromHoursAndMinutes(24, 0).getTime();
    const timer = timers.after(midnight - dates.getNow(), () => setMidnights((count) => count + 1));
    return () => timers.cancel(timer);
  }, [isInFront, midnights]);
}

function useSettingsButton(): void {
  const navigator = useAppNavigator();
  useLayoutEffect(() => {
    const openDevTools = () => {
      if (!DevTools.getCurrent()?.isEnabled()) return;
      HapticAction.go(HapticType.LIGHT);
      navigator.go(PAGES.DEVTOOLS.STACK);
    };
    navigator.options.setRight(() => <BarButtonSettings onLongPress={openDevTools} />);
  }, [navigator]);
}

const ProfilePageStyles = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  sections: {
    alignSelf: "center",
    width: "100%",
    maxWidth: { S_0: 480, L_744: 640, XXL_1024: 800 },
    padding: { S_0: 20, L_744: 32 },
    gap: { S_0: 26, L_744: 38, XXL_1024: 44 },
  },
}));
