import type { NavigationContainerRef, ParamListBase } from "@react-navigation/native";
import { type PropsWithChildren, useEffect } from "react";
import { AlertStore } from "@/core/stores/AlertStore";

type FirstPressOnlyProps = PropsWithChildren<{ navigation: NavigationContainerRef<ParamListBase> }>;

/**
 * Many people double-click everything. When the first click has already opened or closed a page
 * or an alert, the second one would press whatever lies in the same place there.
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
