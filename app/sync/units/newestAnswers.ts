import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { SyncUnit } from "../SyncUnit";

let callsCount = 0;
/** The call, of each kind of data in each language, that what is known here comes from. */
const newest = new Map<string, number>();

const keyOf = (unit: SyncUnit, { code } = LanguageFactory.getCurrent()) => `${code} ${unit}`;

/** Of each kind of data in each language, the call that began last. */
const latest = new Map<string, number>();

/** Calls count in the order in which they begin. Those of one kind may overlap. */
export function beginCall(unit: SyncUnit, language = LanguageFactory.getCurrent()): number {
  latest.set(keyOf(unit, language), ++callsCount);
  return callsCount;
}

/** No, when a later one tells the server what was changed since. */
export const isLatestCall = (unit: SyncUnit, call: number, language: Language): boolean =>
  latest.get(keyOf(unit, language)) === call;

/** No, when something newer is known already: an older answer would undo it. */
export function takeAnswer(unit: SyncUnit, call: number, language: Language): boolean {
  const key = keyOf(unit, language);
  if (call < (newest.get(key) ?? 0)) return false;
  newest.set(key, call);
  return true;
}

/** After a change that went to the server by a call of its own: no earlier call has heard of it. */
export const outdateAnswers = (unit: SyncUnit, language?: Language): void =>
  void newest.set(keyOf(unit, language), beginCall(unit, language));
