import { useRef } from "react";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";

type Action = () => void | Promise<void>;

/**
 * Returns a function that runs the action of a press. While an action is running, further presses
 * are ignored.
 */
export function useOneAtATime(): (action: Action) => void {
  const isBusy = useRef(false);

  const run = async (action: Action) => {
    if (isBusy.current) return;
    isBusy.current = true;
    try {
      await action();
    } finally {
      isBusy.current = false;
    }
  };
  return (action) => inBackground(run(action), [LogTag.QUIZ]);
}
