import type { LogTag } from "@/core/shared/LogTag";
import { ErrorManager } from "./ErrorManager";

/** For what nobody waits for: its failure ends in the log. */
export function inBackground(work: Promise<unknown>, tags?: readonly LogTag[]): void {
  work.catch((error) => void new ErrorManager(error).log(tags));
}
