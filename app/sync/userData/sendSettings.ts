import type { ApiParams } from "@/api/ApiParams";
import { PATIENT_WAIT } from "@/api/ApiRequest";
import { isUnanswered } from "@/api/errors/failures";
import { User } from "@/core/session/User";
import { CurrentLanguageStore } from "@/core/stores/CurrentLanguageStore";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { taskQueue } from "@/platform/taskQueue";
import { forgetSettings, holdSettings, unsentSettings } from "@/preferences/unsentSettings";
import { ApiAccessUser } from "../requests/ApiAccessUser";

/** Of two calls at once the older one might come last, and hold. */
const inTurn = taskQueue();
let nextCall: Promise<void> | undefined;

/** With those that wait already. Until the server has taken them, each exchange sends them again. */
export function sendSettings(changes: ApiParams = {}): Promise<void> {
  holdSettings(changes);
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
  // The level comes last: nothing else waits for what has to be asked before.
  const refusalOfLevel = await sendAll(await levelToSend(id), id);
  if (refusal ?? refusalOfLevel) throw refusal ?? refusalOfLevel;
}

/** The result is what the server says against them. */
async function sendAll(settings: ApiParams, userId: number): Promise<unknown> {
  const names = Object.keys(settings);
  if (!names.length) return;
  const refusal = await findRefusal(settings, userId);
  // The server may refuse one of them for ever: the others go without it.
  if (refusal && names.length > 1)
    for (const name of names) await findRefusal({ [name]: settings[name] }, userId);
  return refusal;
}

/** The server sets it in its current language, which may have been changed on another device. */
async function levelToSend(userId: number): Promise<ApiParams> {
  if (unsentSettings(userId).language_level === undefined) return {};
  const answer = await ApiAccessUser.getUserDataRequest().runHurried(PATIENT_WAIT);
  const isInForce = answer?.userData.primary_lang === LanguageFactory.getCurrent().code;
  // What the server told may be older than a change that runs here.
  if (!isInForce || CurrentLanguageStore.getState().isLoading) return {};
  const { language_level } = unsentSettings(userId);
  return language_level === undefined ? {} : { language_level };
}

/** A call without an answer fails. */
async function findRefusal(settings: ApiParams, userId: number): Promise<unknown> {
  // They may have signed out meanwhile.
  if (User.getCurrent().id !== userId) return;
  try {
    await ApiAccessUser.setUserSettings(settings);
  } catch (error) {
    if (isUnanswered(error)) throw error;
    return error;
  }
  forgetSettings(settings, userId);
}
