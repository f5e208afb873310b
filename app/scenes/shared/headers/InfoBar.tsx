import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { useStore } from "zustand";
import { PAGES } from "@/core/routes/PAGES";
import { DailyGoalStore } from "@/core/stores/DailyGoalStore";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { useAppNavigator } from "../navigation/useAppNavigator";
import { InfoBarCore } from "./InfoBarCore";
import { InfoBarType } from "./InfoBarType";

interface InfoBarProps {
  style?: StyleProp<ViewStyle>;
  type?: InfoBarType;
  children?: ReactNode;
}

/** The top of the catalogue's tabs: the language learnt, the streak and all points. */
export const InfoBar = ({ type = InfoBarType.CENTERED, ...bar }: InfoBarProps) => {
  const navigator = useAppNavigator();
  const dailyGoalData = useStore(DailyGoalStore, (state) => state.dailyGoalData);
  const totalPoints = useStore(DailyGoalStore, ({ statistic }) => statistic.points);

  return (
    <InfoBarCore
      {...bar}
      type={type}
      dailyGoalData={dailyGoalData}
      language={LanguageFactory.getCurrent()}
      totalPoints={totalPoints}
      onFlagPress={(layout) => navigator.go(PAGES.MODAL.LANGUAGES, { layout })}
    />
  );
};
