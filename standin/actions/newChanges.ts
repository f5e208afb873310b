import type { LearnerCall } from "./Action";

/**
 * Returns the last change for each key, but only for keys with a change that the server hasn't
 * received before. Devices repeat their changes until the server has confirmed them, and also send
 * back changes that they have received from other devices.
 */
export function newChanges<Change>(
  { ledger }: LearnerCall,
  dataKind: string,
  changes: Change[],
  keyOf: (change: Change) => unknown,
  identityOf: (change: Change) => unknown = JSON.stringify,
): Change[] {
  const heard = ledger<true>(`${dataKind}: heard`);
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
