import { useNavigation, useRoute } from "@react-navigation/native";
import { useEffect, useMemo } from "react";
import { AppNavigator } from "@/core/navigator/AppNavigator";
import type { ScreenNavigation } from "@/core/navigator/ScreenNavigation";
import type { RouteName } from "@/core/routes/RouteParams";

/**
 * Returns the navigator of the current page, with the route params of its first render. Give the
 * page as a type to get the types of its params: `useAppNavigator<typeof PAGES.CONTENT.INDEX>()`.
 */
export const useAppNavigator = <Page extends RouteName = RouteName>(): AppNavigator<Page> => {
  const navigation = useNavigation<ScreenNavigation>();
  const route = useRoute();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page keeps its navigator
  const navigator = useMemo(() => new AppNavigator<Page>(navigation, route), [navigation]);

  useEffect(
    () =>
      navigation.addListener("state", () => {
        const { routes, index } = navigation.getState();
        AppNavigator.currentPage = routes[index]?.name ?? "";
      }),
    [navigation],
  );
  return navigator;
};
