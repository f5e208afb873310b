import { LogTag } from "../shared/LogTag";
import { failureJson } from "./failureJson";
import { LogFactory } from "./LogFactory";

/** Runs an optional step. If it fails, logs the error and resolves to undefined. */
export async function attempt<Result>(
  name: string,
  step: () => Result | Promise<Result>,
): Promise<Result | undefined> {
  try {
    return await step();
  } catch (error) {
    LogFactory.getOuter().error(`${name} failed: ${failureJson(error)}`, [LogTag.APP]);
    return undefined;
  }
}
