import { useEffect } from "react";

/** Unlike fields and buttons, which browsers press by themselves. */
const CHOICES = ["checkbox", "radio", "switch", "tab"].map((role) => `div[role=${role}]`).join();

/** The space key moves choices, as people expect of them; the kit presses only buttons by it. */
export const useSpaceKey = () => {
  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => {
      const { key, target, repeat } = event;
      if (key !== " " || !(target instanceof HTMLElement) || !target.matches(CHOICES)) return;
      // The page would scroll.
      event.preventDefault();
      if (!repeat) target.click();
    };
    addEventListener("keydown", onKeyDown);
    return () => removeEventListener("keydown", onKeyDown);
  }, []);
};
