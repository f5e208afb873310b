import type { SyncUnit } from "../SyncUnit";

let callsCount = 0;
/** The call, of each kind of data, that what is known here comes from. */
const newest = new Map<SyncUnit, number>();

/** Calls count in the order in which they begin. Those of one kind may overlap. */
export const beginCall = (): number => ++callsCount;

/** No, when something newer is known already: an older answer would undo it. */
export function takeAnswer(unit: SyncUnit, call: number): boolean {
  if (call < (newest.get(unit) ?? 0)) return false;
  newest.set(unit, call);
  return true;
}

/** After a change that went to the server by a call of its own: no earlier call has heard of it. */
export const outdateAnswers = (unit: SyncUnit): void => void newest.set(unit, beginCall());
