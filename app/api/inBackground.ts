import type { LogTag } from "@/core/shared/LogTag";
import { ErrorManager } from "./ErrorManager";

/** Runs a step whose failure must not stop the next ones. Errors are only logged. */
export async function logErrors(step: () => unknown, tags?: readonly LogTag[]): Promise<void> {
  try {
    await step();
  } catch (error) {
    new ErrorManager(error).log(tags);
  }
}

/** Use it for work that nothing waits for. Errors are only logged. */
export const inBackground = (work: Promise<unknown>, tags?: readonly LogTag[]): void =>
  void logErrors(() => work, tags);

/** Use it for work that the learner has started. If it fails, shows a server error. */
export async function alertOnError(
  work: Promise<unknown>,
  tags?: readonly LogTag[],
): Promise<void> {
  try {
    await work;
  } catch (error) {
    new ErrorManager(error).log(tags).showServerErrorMessage();
  }
}
