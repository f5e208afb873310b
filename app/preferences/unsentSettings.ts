import type { ApiParams } from "@/api/ApiParams";
import { User } from "@/core/session/User";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";

const KEY = STORAGE_KEYS.SETTINGS.UNSENT;

/** They wait for their learner, also while somebody else uses the device. */
const storageOf = (userId: number) => StorageFactory.getDefault().setUserId(userId);
const currentId = () => User.getCurrent().id;

/** What the learner has set and the server doesn't know yet: it counts more than what the server says. */
export const unsentSettings = (userId = currentId()): ApiParams =>
  storageOf(userId).getAny(KEY, {});

/** For settings that all devices of the learner share. `sendSettings` tells the server, or the next exchange does. */
export const holdSettings = (changes: ApiParams) =>
  storageOf(currentId()).setAny(KEY, { ...unsentSettings(), ...changes });

/** The server knows them. What was changed again meanwhile still has to be sent. */
export function forgetSettings(sent: ApiParams, userId = currentId()): void {
  const isNew = ([name, value]: [string, unknown]) =>
    JSON.stringify(value) !== JSON.stringify(sent[name]);
  const rest = Object.entries(unsentSettings(userId)).filter(isNew);
  storageOf(userId).setAny(KEY, Object.fromEntries(rest));
}
