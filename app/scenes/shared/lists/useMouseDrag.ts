import { type RefObject, useEffect } from "react";
import type { ScrollView } from "react-native";

/** In pixels. If the mouse moves less than this, it's a click. */
const TREMBLE = 5;

/**
 * Lets learners drag a row of cards with the mouse. There is no other way to scroll it: the mouse
 * wheel only scrolls vertically, and the scroll bar is hidden.
 */
export const useMouseDrag = (row: RefObject<ScrollView | null>) => {
  useEffect(() => {
    const element = row.current?.getScrollableNode() as HTMLElement | undefined;
    if (!element) return;
    const listening = new AbortController();
    const { signal } = listening;
    let hasMoved = false;

    const follow = ({ pointerType, clientX: start }: PointerEvent) => {
      hasMoved = false;
      if (pointerType !== "mouse") return;
      const before = element.scrollLeft;
      const drag = new AbortController();
      const whileDragged = { signal: AbortSignal.any([signal, drag.signal]) };
      const move = ({ clientX }: PointerEvent) => {
        hasMoved ||= Math.abs(clientX - start) > TREMBLE;
        if (hasMoved) element.scrollLeft = before + start - clientX;
      };
      addEventListener("pointermove", move, whileDragged);
      for (const end of ["pointerup", "pointercancel"]) {
        addEventListener(end, () => drag.abort(), whileDragged);
      }
    };

    /** Ignores the click at the end of a drag. */
    const onClick = (event: MouseEvent) => hasMoved && event.stopPropagation();

    element.addEventListener("pointerdown", follow, { signal });
    element.addEventListener("click", onClick, { signal, capture: true });
    // Otherwise, browsers would drag the picture out of the card.
    element.addEventListener("dragstart", (event) => event.preventDefault(), { signal });
    return () => listening.abort();
  }, [row]);
};
