import { type ReactNode, useEffect, useState } from "react";
import { timers } from "@/platform/timers";

/** In milliseconds. The database usually responds sooner, and placeholders would only flicker. */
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
