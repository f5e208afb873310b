import type { BottomTabNavigationOptions } from "@react-navigation/bottom-tabs";
import type { ReactNode } from "react";
import { _ } from "@/i18n/_";
import { getTabTitle } from "./getTabTitle";

/** The title is an English text of the dictionaries. */
export const getOptions = (
  title: string,
  headerRight?: () => ReactNode,
): BottomTabNavigationOptions => ({
  headerTitleAlign: "left",
  headerTitle: _(title),
  headerRight,
  tabBarAccessibilityLabel: _(title),
  tabBarLabel: ({ focused }) => getTabTitle(focused, title),
});

export const getNonHeaderOptions = (
  title: string,
  headerRight?: () => ReactNode,
): BottomTabNavigationOptions => ({ ...getOptions(title, headerRight), headerShown: false });
