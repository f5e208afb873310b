import type { LogTag } from "@/core/shared/LogTag";
import { ErrorManager } from "./ErrorManager";

/** For what nobody waits for: its failure ends in the log. */
export function inBackground(work: Promise<unknown>, tags?: readonly LogTag[]): void {
  work.catch((error) => void new ErrorManager(error).log(tags));
}

/** For what the learner takes for done: a failure is logged, and they hear that the server is to blame. */
export async function orTellLearner(
  work: Promise<unknown>,
  tags?: readonly LogTag[],
): Promise<void> {
  try {
    await work;
  } catch (error) {
    new ErrorManager(error).log(tags).showServerErrorMessage();
  }
}
