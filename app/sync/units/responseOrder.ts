import type { Language } from "@/i18n/Language";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { SyncUnit } from "../SyncUnit";

let callsCount = 0;
/**
 * By language and unit: the latest request whose response was saved. Responses to earlier requests
 * are ignored.
 */
const newest = new Map<string, number>();

const keyOf = (unit: SyncUnit, { code } = LanguageFactory.getCurrent()) => `${code} ${unit}`;

/** By language and unit: the latest request that was started. */
const latest = new Map<string, number>();

/**
 * Returns a number for a new request. It is higher than those of all earlier requests, which may
 * still be running.
 */
export function beginCall(unit: SyncUnit, language = LanguageFactory.getCurrent()): number {
  latest.set(keyOf(unit, language), ++callsCount);
  return callsCount;
}

/**
 * Returns false if there is a newer request. The older one must not be repeated, because it would
 * overwrite newer changes on the server.
 */
export const isLatestCall = (unit: SyncUnit, call: number, language: Language): boolean =>
  latest.get(keyOf(unit, language)) === call;

/**
 * Call it before saving a response. Returns false if the response to a newer request has already
 * been saved, because this response would undo it.
 */
export function takeResponse(unit: SyncUnit, call: number, language: Language): boolean {
  const key = keyOf(unit, language);
  if (call < (newest.get(key) ?? 0)) return false;
  newest.set(key, call);
  return true;
}

/**
 * Call it after a change was sent in a separate request. Responses to earlier requests don't
 * contain the change, so they will be ignored.
 */
export const invalidateResponses = (unit: SyncUnit, language?: Language): void =>
  void newest.set(keyOf(unit, language), beginCall(unit, language));
