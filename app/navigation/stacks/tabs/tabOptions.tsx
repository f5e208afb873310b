/*
 * Builds the options of a bottom tab, with the header title, the accessibility label and the
 * visible label all made from one English title. The variant without a header reuses the other one
 * and hides the header.
 */
import type { BottomTabNavigationOptions } from "@react-navigation/bottom-tabs";
import type { ReactNode } from "react";
import { FittedText } from "@/core/ui/text/FittedText";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { RootNavigationStyles } from "@/scenes/shared/headers/RootNavigationStyles";

/** Options for a tab whose page has a header. `title` is in English and is translated here. */
export const getOptions = (
  title: string,
  headerRight?: () => ReactNode,
): BottomTabNavigationOptions => ({
  headerTitleAlign: "left",
  headerTitle: _(title),
  headerRight,
  tabBarAccessibilityLabel: _(title),
  // Gets the untranslated title, because `TabTitle` translates it while rendering. Passing
  // `_(title)` would translate it twice.
  tabBarLabel: ({ focused }) => getTabTitle(focused, title),
});

/**
 * `headerShown` must stay after the spread, so that it wins over the options before it.
 */
export const getNonHeaderOptions = (
  title: string,
  headerRight?: () => ReactNode,
): BottomTabNavigationOptions => ({ ...getOptions(title, headerRight), headerShown: false });

interface TabTitleProps {
  isActive: boolean;
  title: string;
}

const TabTitle = ({ isActive, title }: TabTitleProps) => {
  const styles = useStyles(RootNavigationStyles);
  return (
    <FittedText text={_(title)} style={[styles.tabTitle, isActive && styles.tabTitleActive]} />
  );
};

const getTabTitle = (isActive: boolean, title: string) => (
  <TabTitle isActive={isActive} title={title} />
);
