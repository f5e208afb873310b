import { useEffect } from "react";
import { timers } from "@/platform/timers";

const setInert = (elements: Iterable<HTMLElement>, isInert: boolean) => {
  for (const element of elements) element.inert = isInert;
};

/**
 * Screens below a transparent one stay visible. Screen readers don't see them, but the tab key
 * would walk through them: they are out of its reach for as long as it looks for the next control.
 */
export const useKeyboardInFront = () => {
  useEffect(() => {
    const onKeyDown = ({ key }: KeyboardEvent) => {
      if (key !== "Tab") return;
      const hidden = [...document.querySelectorAll<HTMLElement>('div[aria-hidden="true"]')];
      setInert(hidden, true);
      timers.after(0, () => setInert(hidden, false));
    };
    addEventListener("keydown", onKeyDown, true);
    return () => removeEventListener("keydown", onKeyDown, true);
  }, []);
};
