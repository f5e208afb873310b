import { type ReactNode, useEffect, useState } from "react";
import { timers } from "@/platform/timers";

/** In milliseconds. Placeholders only appear after this time: the database is usually faster. */
const DELAY = 150;

interface DelayRenderProps {
  /** In milliseconds. A short one lets the rest of the page render first. */
  delay?: number;
  children: ReactNode;
}

/**
 * Renders its children after a delay. For placeholders, which aren't needed if the data loads fast.
 */
export const DelayRender = ({ delay = DELAY, children }: DelayRenderProps) =>
  useHasPassed(delay) && children;

/** Returns whether `delay` milliseconds have passed since the first render. */
export function useHasPassed(delay: number): boolean {
  const [hasPassed, setHasPassed] = useState(false);
  useEffect(() => {
    const timer = timers.after(delay, () => setHasPassed(true));
    return () => timers.cancel(timer);
  }, [delay]);
  return hasPassed;
}
