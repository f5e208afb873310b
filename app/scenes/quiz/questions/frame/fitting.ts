import { createContext, type RefObject, useMemo, useRef } from "react";
import type { View } from "react-native";
import { heightOf } from "@/scenes/shared/fitting/measuring";
import { type Room, useFitting } from "@/scenes/shared/fitting/useFitting";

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

/** Fits the content of a column. Call `fit` in a layout effect after each render. */
export function useColumn(fitAgain: () => void) {
  const { shrinkToFit, pictureHeight, shrinkage } = useFitting();
  const picture = useRef<View>(null);
  const growth = useRef(0);
  const context = useMemo(
    () => ({ picture, pictureHeight, growth, fitAgain }),
    [pictureHeight, fitAgain],
  );
  return {
    context,
    shrinkage,
    fit: (contentHeight: number, room: Room) =>
      shrinkToFit(contentHeight + growth.current, room, heightOf(picture.current)),
  };
}
