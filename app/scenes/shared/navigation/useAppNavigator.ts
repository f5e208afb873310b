import { useNavigation, useRoute } from "@react-navigation/native";
import { useEffect, useMemo } from "react";
import { AppNavigator } from "@/core/navigator/AppNavigator";
import type { ScreenNavigation } from "@/core/navigator/ScreenNavigation";
import type { RouteName } from "@/core/routes/RouteParams";

/**
 * The navigator of the screen around the caller. It keeps the parameters of the first drawing.
 * `useAppNavigator<typeof PAGES.CONTENT.INDEX>()` knows what that page is opened with.
 */
export const useAppNavigator = <Page extends RouteName = RouteName>(): AppNavigator<Page> => {
  const navigation = useNavigation<ScreenNavigation>();
  const route = useRoute();
  // biome-ignore lint/correctness/useExhaustiveDependencies: one navigator for the screen's life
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
