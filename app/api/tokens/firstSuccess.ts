import { timers } from "@/platform/timers";
import type { Timer } from "@/platform/timers/types";

const PAUSE = 5000;
const MOST_ATTEMPTS = 4;

/**
 * Begins another attempt while the answer to the last one is long in coming. The first success counts,
 * a failure only when no attempt is left that may still succeed.
 */
export function firstSuccess<Result>(attempt: () => Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    let begun = 0;
    let failed = 0;
    let timer: Timer | undefined;
    const begin = () => {
      begun += 1;
      if (begun < MOST_ATTEMPTS) timer = timers.after(PAUSE, begin);
      attempt().then(
        (result) => {
          timers.cancel(timer);
          resolve(result);
        },
        (error) => {
          failed += 1;
          if (failed < begun) return;
          timers.cancel(timer);
          reject(error);
        },
      );
    };
    begin();
  });
}
