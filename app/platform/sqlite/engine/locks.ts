/** The lock levels of SQLite. */
const NONE = 0;
const SHARED = 1;
const RESERVED = 2;
const PENDING = 3;
const EXCLUSIVE = 4;

export interface LockHolder {
  path: string;
  lock: number;
}

const holders = new Set<LockHolder>();

const othersHold = (own: LockHolder, level: number) =>
  [...holders].some((holder) => holder !== own && holder.path === own.path && holder.lock >= level);

/**
 * Raises a connection's lock to this level. Returns false if that isn't possible yet. Many
 * connections can read at the same time. A connection that wants to write waits for them, and new
 * readers wait until it has finished.
 */
export function lock(own: LockHolder, level: number): boolean {
  if (level <= own.lock) return true;
  if (othersHold(own, level === SHARED ? PENDING : RESERVED)) return false;
  holders.add(own);
  const mustWait = level === EXCLUSIVE && othersHold(own, SHARED);
  own.lock = mustWait ? PENDING : level;
  return !mustWait;
}

export function unlock(own: LockHolder, level: number): void {
  own.lock = Math.min(own.lock, level);
  if (own.lock === NONE) holders.delete(own);
}

export const isReserved = (own: LockHolder) => own.lock >= RESERVED || othersHold(own, RESERVED);
