import {
  createContext,
  type RefObject,
  useContext,
  useInsertionEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from "react";
import type { View } from "react-native";
import { frameOf } from "@/core/ui/frameOf";

interface Column {
  /** The visible picture. */
  picture: RefObject<View | null>;
  /** The room for the picture. */
  pictureHeight: number;
  /** Returns how much higher the carousel would be with its longest sentence. */
  getGrowth: RefObject<(() => number) | null>;
  /** Set it while a part is still measuring itself: its height is then wrong. */
  isMeasuring: RefObject<boolean>;
}

/** The column that a component is in. */
export const Column = createContext<Column>({
  picture: { current: null },
  pictureHeight: Number.POSITIVE_INFINITY,
  getGrowth: { current: null },
  isMeasuring: { current: false },
});

export const FitAgain = createContext(() => {});

/**
 * Fits the question again after each `change`, before it is painted. For components that change
 * their height on their own: if the question renders again, it is measured anyway.
 */
export function useFitAgain(change: unknown): void {
  const fit = useContext(FitAgain);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each change
  useLayoutEffect(fit, [fit, change]);
}

export const heightOf = (view: RefObject<View | null>) =>
  view.current ? frameOf(view.current).height : 0;

const UNSHRUNK = {
  pictureHeight: Number.POSITIVE_INFINITY,
  /** How much smaller the letters and gaps are, from 0 to `STEPS`. */
  step: 0,
};
const STEPS = 8;
/** Roughly how high a text with the smallest letters is, compared to the usual ones. */
const SMALLEST_SHARE = 0.5;

/**
 * Makes the content of a column smaller until it fits: first its picture, then its letters and gaps.
 * Call `fit` after each change, and again after each change that it has made itself.
 */
export function useColumn() {
  const [size, setSize] = useState(UNSHRUNK);
  const latest = useRef(size);
  const rendered = useRef(size);
  // Runs before the layout effects that call `fit`.
  useInsertionEffect(() => {
    rendered.current = size;
  });
  const lastRoom = useRef(0);
  /** The last step that was too large, and the height that the text had then. */
  const tooLarge = useRef<{ step: number; height: number }>(undefined);
  const picture = useRef<View>(null);
  const getGrowth = useRef<() => number>(null);
  const isMeasuring = useRef(false);
  const { pictureHeight, step } = size;
  const context = useMemo(
    () => ({ picture, pictureHeight, getGrowth, isMeasuring }),
    [pictureHeight],
  );

  const change = (next: typeof UNSHRUNK) => {
    latest.current = next;
    setSize(next);
  };

  const fit = (contentHeight: number, room: number) => {
    if (isMeasuring.current || rendered.current !== latest.current) return;
    const lastTooLarge = tooLarge.current;
    tooLarge.current = undefined;
    const isSameRoom = room === lastRoom.current;
    lastRoom.current = room;
    if (!isSameRoom && latest.current !== UNSHRUNK) return change(UNSHRUNK);
    const { step } = latest.current;
    const pictureHeight = heightOf(picture);
    const height = contentHeight - pictureHeight + (getGrowth.current?.() ?? 0);
    if (height + pictureHeight < room + 1) {
      if (!lastTooLarge) return;
      // The last guess may have made the text smaller than necessary. Assumes that its height
      // falls evenly from one step to the next.
      const { step: least, height: most } = lastTooLarge;
      const share = (most - room) / (most - height);
      const better = least + Math.ceil(share * (step - least));
      if (better < step) {
        tooLarge.current = lastTooLarge;
        change({ pictureHeight: 0, step: better });
      }
    } else if (height < room) {
      const pictureHeight = room - height;
      // A picture that still has its old height gets no smaller by asking again.
      if (pictureHeight < latest.current.pictureHeight) change({ pictureHeight, step });
    } else if (step < STEPS) {
      tooLarge.current = { step, height };
      const guess = step + Math.ceil(((1 - room / height) / (1 - SMALLEST_SHARE)) * STEPS);
      change({ pictureHeight: 0, step: Math.min(Math.max(guess, step + 1), STEPS) });
    }
  };
  return { context, shrinkage: step / STEPS, fit };
}
