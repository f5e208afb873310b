import { useEffect, useEffectEvent } from "react";
import { User } from "@/core/session/User";

/** Calls `onLeave` when the page closes, unless the learner has signed out in the meantime. */
export function useLeaving(onLeave: () => void): void {
  const leave = useEffectEvent(onLeave);
  useEffect(() => {
    const { id } = User.getCurrent();
    return () => {
      if (User.getCurrent().id === id) leave();
    };
  }, []);
}
