import { ErrorManager } from "@/api/ErrorManager";
import { LogTag } from "@/core/shared/LogTag";

/** For what nobody has to wait for, such as counters on the screen. */
export function inBackground(work: Promise<unknown>): void {
  work.catch((error) => void new ErrorManager(error).log([LogTag.SYNC]));
}
