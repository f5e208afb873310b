import { useEffect, useEffectEvent } from "react";
import { User } from "@/core/session/User";

/** Runs when the page is left, whichever way; not when its learner has signed out meanwhile. */
export function useLeaving(onLeave: () => void): void {
  const leave = useEffectEvent(onLeave);
  useEffect(() => {
    const { id } = User.getCurrent();
    return () => {
      if (User.getCurrent().id === id) leave();
    };
  }, []);
}
