import { type ReactNode, useEffect, useState } from "react";
import { timers } from "@/platform/timers";

interface DelayRenderProps {
  /** In milliseconds. */
  delay?: number;
  children: ReactNode;
}

/** Renders its children a little later, so that they don't delay the rest of the question. */
export const DelayRender = ({ delay = 20, children }: DelayRenderProps) => {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    const timer = timers.after(delay, () => setIsShown(true));
    return () => timers.cancel(timer);
  }, [delay]);
  return isShown && children;
};
