import { LogTag } from "../shared/LogTag";
import { failureJson } from "./failureJson";
import { LogFactory } from "./LogFactory";

/** A step that the application can do without: a failure is logged, and there is no result. */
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
