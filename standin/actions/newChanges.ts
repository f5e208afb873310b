import type { LearnerCall } from "./Action";

/**
 * Devices repeat a change until they know that it arrived, and send back what other devices changed.
 * So a change counts only when it is heard for the first time, and of several that concern one thing
 * the last one does.
 */
export function newChanges<Change>(
  { ledger }: LearnerCall,
  matter: string,
  changes: Change[],
  keyOf: (change: Change) => unknown,
  identityOf: (change: Change) => unknown = JSON.stringify,
): Change[] {
  const heard = ledger<true>(`${matter}: heard`);
  const latest = new Map<unknown, Change>();
  const withNews = new Set<unknown>();
  for (const change of changes) {
    const identity = String(identityOf(change));
    latest.set(keyOf(change), change);
    if (!heard.get(identity)) withNews.add(keyOf(change));
    heard.put(identity, true);
  }
  return [...latest].filter(([key]) => withNews.has(key)).map(([, change]) => change);
}
