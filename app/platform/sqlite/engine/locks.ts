/** The engine's levels: none, shared, reserved, pending, exclusive. */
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

/** Many may read until one wants to write; the writer then waits for the readers to end. */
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
