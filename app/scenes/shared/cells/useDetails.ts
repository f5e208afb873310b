import { NavigationContext, NavigationRouteContext } from "@react-navigation/native";
import { useContext, useRef } from "react";
import type { View } from "react-native";
import { rememberPressed } from "@/content/details/pressedItem";
import { AppNavigator } from "@/core/navigator/AppNavigator";
import type { ScreenNavigation } from "@/core/navigator/ScreenNavigation";
import { PAGES } from "@/core/routes/PAGES";
import type { StartOptions } from "@/core/routes/RouteParams";
import { frameOf } from "@/core/ui/frameOf";
import type { Entity } from "@/database/entities/Entity";
import { EntityInformer } from "@/database/entities/EntityInformer";

/**
 * For cells: `openDetails` opens the item's page, which grows out of the view that `poster` is
 * given to. Courses and playlists have no such page: for them nothing happens.
 */
export const useDetails = (entity: Entity) => {
  // Not `useAppNavigator`, which listens to the navigation: a list has hundreds of cells.
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const poster = useRef<View>(null);

  const openDetails = (options?: StartOptions) => {
    if (!navigation || !route || !EntityInformer.create(entity).isCanSeeDetails()) return;
    const navigator = new AppNavigator(navigation as unknown as ScreenNavigation, route);
    rememberPressed(entity);
    const layout = poster.current ? frameOf(poster.current) : undefined;
    navigator.go(PAGES.CONTENT.STACK, { tag: entity.getTag(true), layout, options });
  };
  return { poster, openDetails };
};
