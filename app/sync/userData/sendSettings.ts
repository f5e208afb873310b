import type { ApiParams } from "@/api/ApiParams";
import { User } from "@/core/session/User";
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
  const settings = unsentSettings(id);
  if (!Object.keys(settings).length) return;
  await ApiAccessUser.setUserSettings(settings);
  // They may have signed out meanwhile.
  forgetSettings(settings, id);
}
