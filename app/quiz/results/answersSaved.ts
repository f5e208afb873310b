import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";

const running = new Set<Promise<unknown>>();

/** Work for an answer that nobody waits for, except who needs all answers. */
export function finishAnswer(work: Promise<unknown>): void {
  running.add(work);
  const forget = () => running.delete(work);
  work.then(forget, forget);
  inBackground(work, [LogTag.QUIZ]);
}

/** A quiz may end before its last answers are written. */
export async function answersSaved(): Promise<void> {
  while (running.size) await Promise.allSettled([...running]);
}
