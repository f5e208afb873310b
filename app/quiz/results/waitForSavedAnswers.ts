import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";

const running = new Set<Promise<unknown>>();

/** Lets the effects of an answer finish in the background. `waitForSavedAnswers` waits for them. */
export function finishAnswer(work: Promise<unknown>): void {
  running.add(work);
  const forget = () => running.delete(work);
  work.then(forget, forget);
  inBackground(work, [LogTag.QUIZ]);
}

/** Waits until all answers have been saved, which may be after the end of the quiz. */
export async function waitForSavedAnswers(): Promise<void> {
  while (running.size) await Promise.allSettled([...running]);
}
