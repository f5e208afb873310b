import { User } from "@/core/session/User";
import { LanguageFactory } from "@/i18n/LanguageFactory";

/** Whose rows are open. */
export const learnerAndPair = () => `${User.getCurrent().id} ${LanguageFactory.getCurrent().code}`;

/**
 * Called before a wait, it tells afterwards whether other rows are open by now: work that outlives a sign-out
 * or a change of language belongs nowhere.
 */
export function watchOpenRows(nameRows: () => string = learnerAndPair): () => boolean {
  const before = nameRows();
  return () => nameRows() !== before;
}

/** What the server was asked for just now. It fails when other rows are open by the time of the answer. */
export async function forOpenRows<Answer>(asked: Promise<Answer>): Promise<Answer> {
  const isLeft = watchOpenRows();
  const answer = await asked;
  if (isLeft()) throw new Error("The database is another one by now");
  return answer;
}
