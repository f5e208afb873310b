import { type ReactNode, useEffect, useState } from "react";
import { timers } from "@/platform/timers";

/** The database mostly answers sooner: placeholders that come and go at once only flicker. */
const PATIENCE = 150;

interface AfterAWhileProps {
  patience?: number;
  children: ReactNode;
}

/** Shows its content when what it stands for still isn't there. */
export const AfterAWhile = ({ patience = PATIENCE, children }: AfterAWhileProps) => {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = timers.after(patience, () => setIsLate(true));
    return () => timers.cancel(timer);
  }, [patience]);
  return isLate && children;
};
