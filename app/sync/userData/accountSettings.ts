import type { ApiParams } from "@/api/ApiParams";
import { isRefusal } from "@/api/errors/failures";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { taskQueue } from "@/platform/taskQueue";
import { ApiAccessUser } from "../requests/ApiAccessUser";

const KEY = STORAGE_KEYS.SETTINGS.UNSENT;
/** The server asks for another token then, and says nothing of the settings. */
const UNAUTHORIZED = 401;

/** What the learner has set and the server doesn't know yet: it counts more than what the server says. */
export const unsentSettings = (): ApiParams => StorageFactory.getDefault().getAny(KEY, {});

const keepUnsent = (settings: ApiParams) => StorageFactory.getDefault().setAny(KEY, settings);

/** The server knows them. What was changed again meanwhile still has to be sent. */
export function forgetSettings(sent: ApiParams): void {
  const isNew = ([name, value]: [string, unknown]) =>
    JSON.stringify(value) !== JSON.stringify(sent[name]);
  const rest = Object.entries(unsentSettings()).filter(isNew);
  keepUnsent(Object.fromEntries(rest));
}

/** For what is sent later, as when its page is left: no exchange until then may undo it. */
export const holdSettings = (changes: ApiParams) => keepUnsent({ ...unsentSettings(), ...changes });

/** Of two calls at once the older one might come last, and hold. */
const inTurn = taskQueue();
let nextCall: Promise<void> | undefined;

/** For settings that all languages share. Without an answer they go along with the next exchange. */
export function sendSettings(changes: ApiParams = {}): Promise<void> {
  holdSettings(changes);
  nextCall ??= inTurn(() => {
    nextCall = undefined;
    return sendUnsent();
  });
  return nextCall;
}

async function sendUnsent(): Promise<void> {
  const settings = unsentSettings();
  if (!Object.keys(settings).length) return;
  try {
    await ApiAccessUser.setUserSettings(settings);
    forgetSettings(settings);
  } catch (error) {
    if (isRefusal(error) && error.code !== UNAUTHORIZED) forgetSettings(settings);
    throw error;
  }
}
