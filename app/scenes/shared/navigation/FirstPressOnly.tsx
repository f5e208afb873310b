import type { NavigationContainerRef, ParamListBase } from "@react-navigation/native";
import { type PropsWithChildren, useEffect } from "react";
import { AlertStore } from "@/core/stores/AlertStore";

type FirstPressOnlyProps = PropsWithChildren<{ navigation: NavigationContainerRef<ParamListBase> }>;

/**
 * Ignores the second half of a double click if the first one has opened or closed a page or an
 * alert. Many people double-click everything, and would press something on the new page.
 */
export const FirstPressOnly = ({ navigation, children }: FirstPressOnlyProps) => {
  useEffect(() => {
    let hasMoved = false;

    const onClick = (event: MouseEvent) => {
      const isRepeated = event.detail > 1;
      if (isRepeated && hasMoved) event.stopPropagation();
      else hasMoved = false;
    };

    const onMove = () => {
      hasMoved = true;
    };

    const endFollowing = [navigation.addListener("state", onMove), AlertStore.subscribe(onMove)];
    addEventListener("click", onClick, true);
    return () => {
      for (const end of endFollowing) end();
      removeEventListener("click", onClick, true);
    };
  }, [navigation]);
  return children;
};
