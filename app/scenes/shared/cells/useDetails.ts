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
 * Opens an item's details page from a cell. Pass `poster` as the ref of the cell's picture, because
 * the page grows out of it. `openDetails` does nothing for items without such a page, such as
 * courses.
 */
export const useDetails = (entity: Entity) => {
  // Not `useAppNavigator`, which adds a listener: a list may have hundreds of cells.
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
