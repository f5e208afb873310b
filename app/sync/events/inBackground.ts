import { ErrorManager } from "@/api/ErrorManager";

/** Events hold nobody up, and their failures never reach the learner. */
export function inBackground(event: Promise<unknown>): void {
  event.catch((error) => void new ErrorManager(error).log());
}
