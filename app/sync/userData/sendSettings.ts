import type { ApiParams } from "@/api/ApiParams";
import { LONG_TIMEOUT } from "@/api/ApiRequest";
import { isUnanswered } from "@/api/errors/failures";
import { User } from "@/core/session/User";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { taskQueue } from "@/platform/taskQueue";
import { forgetSettings, queueSettings, unsentSettings } from "@/preferences/unsentSettings";
import { ApiAccessUser } from "../requests/ApiAccessUser";

/** Sends one request at a time: otherwise, an older one could arrive last and undo a newer one. */
const inTurn = taskQueue();
let nextCall: Promise<void> | undefined;

/**
 * Sends changed settings, together with earlier ones that are still unsent. Until the server has
 * accepted them, each sync of the user data sends them again.
 */
export function sendSettings(changes: ApiParams = {}): Promise<void> {
  queueSettings(changes);
  nextCall ??= inTurn(() => {
    nextCall = undefined;
    return sendUnsent();
  });
  return nextCall;
}

async function sendUnsent(): Promise<void> {
  const { id } = User.getCurrent();
  const { language_level: _level, ...others } = unsentSettings(id);
  const refusal = await sendAll(others, id);
  // Send the level last, because it needs another request first, which could fail.
  const refusalOfLevel = await sendAll(await levelToSend(id), id);
  if (refusal ?? refusalOfLevel) throw refusal ?? refusalOfLevel;
}

/**
 * Sends settings in one request. If the server rejects them, sends each separately, and returns the
 * error.
 */
async function sendAll(settings: ApiParams, userId: number): Promise<unknown> {
  const names = Object.keys(settings);
  if (!names.length) return;
  const refusal = await findRefusal(settings, userId);
  // A single setting may be the reason, and the server should still receive the others.
  if (refusal && names.length > 1)
    for (const name of names) await findRefusal({ [name]: settings[name] }, userId);
  return refusal;
}

/**
 * Returns the unsent level if it can be sent now. The server saves a level for its current
 * language, which may have been changed on another device.
 */
async function levelToSend(userId: number): Promise<ApiParams> {
  if (unsentSettings(userId).language_level === undefined) return {};
  const response = await ApiAccessUser.getUserDataRequest().runWithTimeout(LONG_TIMEOUT);
  const isInForce = response?.userData.primary_lang === LanguageFactory.getCurrent().code;
  // If the language is being changed here, the response may already be outdated.
  if (!isInForce || CurrentLanguageStore.getState().isLoading) return {};
  const { language_level } = unsentSettings(userId);
  return language_level === undefined ? {} : { language_level };
}

/** Sends settings. Returns the error if the server rejects them. Throws if it doesn't respond. */
async function findRefusal(settings: ApiParams, userId: number): Promise<unknown> {
  // The learner may have signed out in the meantime.
  if (User.getCurrent().id !== userId) return;
  try {
    await ApiAccessUser.setUserSettings(settings);
  } catch (error) {
    if (isUnanswered(error)) throw error;
    return error;
  }
  forgetSettings(settings, userId);
}
