import { createContext, type RefObject, useMemo, useRef, useState } from "react";
import type { View } from "react-native";
import { frameOf } from "@/core/ui/frameOf";

interface Column {
  /** The visible picture. */
  picture: RefObject<View | null>;
  /** The room for the picture. */
  pictureHeight: number;
  /** How much higher the carousel would be with its longest sentence. */
  growth: RefObject<number>;
  /** Measures the question again, and makes it smaller if it doesn't fit anymore. */
  fitAgain: () => void;
}

/** The column that a component is in. */
export const Column = createContext<Column>({
  picture: { current: null },
  pictureHeight: Number.POSITIVE_INFINITY,
  growth: { current: 0 },
  fitAgain: () => {},
});

export const heightOf = (view?: View | null) => (view ? frameOf(view).height : 0);

/** `step` tells how much smaller the letters and gaps are, from 0 to `STEPS`. */
const USUAL = { room: 0, pictureHeight: Number.POSITIVE_INFINITY, step: 0 };
const STEPS = 8;

/**
 * Makes the content of a column smaller until it fits: first its picture, then its letters and gaps.
 * Call `fit` in a layout effect after each render.
 */
export function useColumn(fitAgain: () => void) {
  const [size, setSize] = useState(USUAL);
  const { pictureHeight, step } = size;
  const picture = useRef<View>(null);
  const growth = useRef(0);
  const context = useMemo(
    () => ({ picture, pictureHeight, growth, fitAgain }),
    [pictureHeight, fitAgain],
  );

  const fit = (contentHeight: number, room: number) => {
    const height = contentHeight + growth.current;
    const textHeight = height - heightOf(picture.current);
    const pictureRoom = room - textHeight;
    if (size !== USUAL && size.room !== room) setSize(USUAL);
    else if (height < room + 1) return;
    else if (pictureRoom > 0) {
      // A picture that still has its old height gets no smaller by asking again.
      if (pictureRoom < pictureHeight) setSize({ room, pictureHeight: pictureRoom, step });
    } else if (step < STEPS) {
      // Skips steps that are probably not enough: one step rarely removes more than an eighth.
      const next = step + 1 + Math.floor((1 - room / textHeight) * STEPS);
      setSize({ room, pictureHeight: 0, step: Math.min(next, STEPS) });
    }
  };
  return { context, shrinkage: step / STEPS, fit };
}
