import type { LogTag } from "@/core/shared/LogTag";
import { ErrorManager } from "./ErrorManager";

/** For a step that may fail without holding anything up: its failure ends in the log. */
export async function orLog(step: () => unknown, tags?: readonly LogTag[]): Promise<void> {
  try {
    await step();
  } catch (error) {
    new ErrorManager(error).log(tags);
  }
}

/** For what nobody waits for. */
export const inBackground = (work: Promise<unknown>, tags?: readonly LogTag[]): void =>
  void orLog(() => work, tags);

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
