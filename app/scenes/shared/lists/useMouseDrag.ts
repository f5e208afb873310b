import { type RefObject, useEffect } from "react";
import type { ScrollView } from "react-native";

/** A hand that presses trembles. */
const TREMBLE = 5;

/** A mouse moves a row of cards as a finger does: it has no wheel for that, and there is no bar. */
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

    /** What was moved wasn't pressed. */
    const onClick = (event: MouseEvent) => hasMoved && event.stopPropagation();

    element.addEventListener("pointerdown", follow, { signal });
    element.addEventListener("click", onClick, { signal, capture: true });
    // Browsers would take the picture along.
    element.addEventListener("dragstart", (event) => event.preventDefault(), { signal });
    return () => listening.abort();
  }, [row]);
};
