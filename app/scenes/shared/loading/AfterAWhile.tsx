import { type ReactNode, useEffect, useState } from "react";
import { timers } from "@/platform/timers";

/** The database mostly answers sooner: placeholders that come and go at once only flicker. */
const PATIENCE = 150;

/** Shows its content when what it stands for still isn't there. */
export const AfterAWhile = ({ children }: { children: ReactNode }) => {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = timers.after(PATIENCE, () => setIsLate(true));
    return () => timers.cancel(timer);
  }, []);
  return isLate && children;
};
