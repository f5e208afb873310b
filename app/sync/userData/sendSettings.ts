import type { ApiParams } from "@/api/ApiParams";
import { PATIENT_WAIT } from "@/api/ApiRequest";
import { isUnanswered } from "@/api/errors/failures";
import { User } from "@/core/session/User";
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
  const settings = await withoutForeignLevel(unsentSettings(id));
  const names = Object.keys(settings);
  if (!names.length) return;
  const refusal = await findRefusal(settings, id);
  if (!refusal) return;
  // The server may refuse one of them for ever: the others go without it.
  if (names.length > 1) for (const name of names) await findRefusal({ [name]: settings[name] }, id);
  throw refusal;
}

/** The server would set it in the language that the learner has chosen on another device meanwhile. */
async function withoutForeignLevel(settings: ApiParams): Promise<ApiParams> {
  const { language_level: level, ...others } = settings;
  if (level === undefined) return settings;
  const { code } = LanguageFactory.getCurrent();
  const answer = await ApiAccessUser.getUserDataRequest().runHurried(PATIENT_WAIT);
  return answer?.userData.primary_lang === code ? settings : others;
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
