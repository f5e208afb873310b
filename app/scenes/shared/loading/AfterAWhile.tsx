import { type ReactNode, useEffect, useState } from "react";
import { timers } from "@/platform/timers";

/** In milliseconds. Placeholders only appear after this time: the database is usually faster. */
const PATIENCE = 150;

interface AfterAWhileProps {
  patience?: number;
  children: ReactNode;
}

/**
 * Renders its children after a delay. For placeholders, which aren't needed if the data loads fast.
 */
export const AfterAWhile = ({ patience = PATIENCE, children }: AfterAWhileProps) => {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = timers.after(patience, () => setIsLate(true));
    return () => timers.cancel(timer);
  }, [patience]);
  return isLate && children;
};
