import { timers } from "@/platform/timers";

/** Milliseconds. Writing takes less; a call that can't be cancelled may take more. */
const LONGEST_WAIT = 2000;

const running = new Set<Promise<void>>();

/** Gives the run back, and remembers it until its end. */
export function remember(run: Promise<void>): Promise<void> {
  const forget = () => void running.delete(run);
  running.add(run);
  run.then(forget, forget);
  return run;
}

/** Aborted runs count as ended at once, but what one has begun to write it still finishes. */
export async function runsEnded(): Promise<void> {
  if (running.size) await Promise.race([Promise.allSettled(running), timers.wait(LONGEST_WAIT)]);
}
