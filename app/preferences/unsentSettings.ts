import type { ApiParams } from "@/api/ApiParams";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";

const KEY = STORAGE_KEYS.SETTINGS.UNSENT;

/** What the learner has set and the server doesn't know yet: it counts more than what the server says. */
export const unsentSettings = (): ApiParams => StorageFactory.getDefault().getAny(KEY, {});

const keepUnsent = (settings: ApiParams) => StorageFactory.getDefault().setAny(KEY, settings);

/** For settings that all devices of the learner share. `sendSettings` tells the server, or the next exchange does. */
export const holdSettings = (changes: ApiParams) => keepUnsent({ ...unsentSettings(), ...changes });

/** The server knows them. What was changed again meanwhile still has to be sent. */
export function forgetSettings(sent: ApiParams): void {
  const isNew = ([name, value]: [string, unknown]) =>
    JSON.stringify(value) !== JSON.stringify(sent[name]);
  const rest = Object.entries(unsentSettings()).filter(isNew);
  keepUnsent(Object.fromEntries(rest));
}
