import type { NavigationContainerRef, ParamListBase } from "@react-navigation/native";
import { useEffect } from "react";
import { timers } from "@/platform/timers";

const COVERED = 'div[aria-hidden="true"]';

const setInert = (elements: Iterable<HTMLElement>, isInert: boolean) => {
  for (const element of elements) element.inert = isInert;
};

/**
 * Screens below a transparent one stay visible. Screen readers don't see them, unless the focus is
 * still there, and the tab key would walk through them: they are out of its reach for as long as it
 * looks for the next control.
 */
export const useKeyboardInFront = (navigation: NavigationContainerRef<ParamListBase>) => {
  useEffect(() => {
    const leaveCovered = () => {
      const { activeElement } = document;
      if (activeElement instanceof HTMLElement && activeElement.closest(COVERED))
        activeElement.blur();
    };
    const onKeyDown = ({ key }: KeyboardEvent) => {
      if (key !== "Tab") return;
      const hidden = [...document.querySelectorAll<HTMLElement>(COVERED)];
      setInert(hidden, true);
      timers.after(0, () => setInert(hidden, false));
    };
    const endFollowing = navigation.addListener("state", leaveCovered);
    addEventListener("keydown", onKeyDown, true);
    return () => {
      endFollowing();
      removeEventListener("keydown", onKeyDown, true);
    };
  }, [navigation]);
};
