import type { ComponentType } from "react";
import { PAGES } from "@/core/routes/PAGES";
import type { IconProps } from "@/core/ui/icons/IconFrame";
import { QVSvgContent } from "@/core/ui/icons/QVSvgContent";
import { QVSvgExplore } from "@/core/ui/icons/QVSvgExplore";
import { QVSvgHome } from "@/core/ui/icons/QVSvgHome";
import { QVSvgSearch } from "@/core/ui/icons/QVSvgSearch";
import { useStyles, useTheme } from "@/core/ui/theme";
import type { Language } from "@/i18n/Language";
import { RootNavigationStyles } from "@/scenes/shared/headers/RootNavigationStyles";
import { ProfileTabIcon } from "./ProfileTabIcon";

const ICONS: Readonly<Record<string, ComponentType<IconProps>>> = {
  [PAGES.COURSES.INDEX]: QVSvgHome,
  [PAGES.EXPLORE.INDEX]: QVSvgExplore,
  [PAGES.SEARCH.INDEX]: QVSvgSearch,
};

interface TabIconProps {
  Icon: ComponentType<IconProps>;
  isActive: boolean;
}

const TabIcon = ({ Icon, isActive }: TabIconProps) => {
  const styles = useStyles(RootNavigationStyles);
  const { colors } = useTheme();
  return <Icon style={styles.tabIcon} color={isActive ? colors.menu : colors.gray80} />;
};

export const getTabIcon = (routeName: string, isActive: boolean, language: Language) =>
  routeName === PAGES.PROFILE ? (
    <ProfileTabIcon isActive={isActive} language={language} />
  ) : (
    <TabIcon Icon={ICONS[routeName] ?? QVSvgContent} isActive={isActive} />
  );
