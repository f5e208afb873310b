import { User } from "@/core/session/User";
import { LanguageFactory } from "@/i18n/LanguageFactory";

/** Identifies the learner and the language pair whose data is in use. */
export const learnerAndPair = () => `${User.getCurrent().id} ${LanguageFactory.getCurrent().code}`;

/**
 * Call this before an `await`. The returned function tells whether the learner or the language has
 * changed since then. If so, the result of the `await` mustn't be saved.
 */
export function watchOpenRows(nameRows: () => string = learnerAndPair): () => boolean {
  const before = nameRows();
  return () => nameRows() !== before;
}

/** Waits for a response. Throws if the learner or the language has changed meanwhile. */
export async function forOpenRows<Result>(asked: Promise<Result>): Promise<Result> {
  const isLeft = watchOpenRows();
  const answer = await asked;
  if (isLeft()) throw new Error("The database is another one by now");
  return answer;
}
