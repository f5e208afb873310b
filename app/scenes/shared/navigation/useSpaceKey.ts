import { useEffect } from "react";

/** The controls that ignore the space key, unlike buttons and text fields. */
const CHOICES = ["checkbox", "radio", "switch", "tab"].map((role) => `div[role=${role}]`).join();

/** Makes the space key press checkboxes, radio buttons, switches and tabs, as users expect. */
export const useSpaceKey = () => {
  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => {
      const { key, target, repeat } = event;
      if (key !== " " || !(target instanceof HTMLElement) || !target.matches(CHOICES)) return;
      // Otherwise, the page would scroll.
      event.preventDefault();
      if (!repeat) target.click();
    };
    addEventListener("keydown", onKeyDown);
    return () => removeEventListener("keydown", onKeyDown);
  }, []);
};
