import type { ApiParams } from "@/api/ApiParams";
import { isRefusal } from "@/api/errors/failures";
import { taskQueue } from "@/platform/taskQueue";
import { forgetSettings, holdSettings, unsentSettings } from "@/preferences/unsentSettings";
import { ApiAccessUser } from "../requests/ApiAccessUser";

/** The server asks for another token then, and says nothing of the settings. */
const UNAUTHORIZED = 401;

/** Of two calls at once the older one might come last, and hold. */
const inTurn = taskQueue();
let nextCall: Promise<void> | undefined;

/** With those that wait already. Without an answer they go along with the next exchange. */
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
