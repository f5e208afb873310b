import type { NavigationContainerRef, ParamListBase } from "@react-navigation/native";
import { useEffect } from "react";

/**
 * Many people double-click everything. When the first click has already opened or closed a page, the
 * second one would press whatever lies in the same place there.
 */
export const useFirstClickOnly = (navigation: NavigationContainerRef<ParamListBase>) => {
  useEffect(() => {
    let hasMoved = false;

    const onClick = (event: MouseEvent) => {
      const isRepeated = event.detail > 1;
      if (isRepeated && hasMoved) event.stopPropagation();
      else hasMoved = false;
    };

    const endFollowing = navigation.addListener("state", () => {
      hasMoved = true;
    });
    addEventListener("click", onClick, true);
    return () => {
      endFollowing();
      removeEventListener("click", onClick, true);
    };
  }, [navigation]);
};
