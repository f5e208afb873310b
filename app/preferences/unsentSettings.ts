import type { ApiParams } from "@/api/ApiParams";
import { User } from "@/core/session/User";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { LanguageFactory } from "@/i18n/LanguageFactory";

const KEY = STORAGE_KEYS.SETTINGS.UNSENT;

/** They wait for their learner, also while somebody else uses the device. */
const storageOf = (userId: number) => StorageFactory.getDefault().setUserId(userId);
/** The level waits for its language, too: it is none of the others'. */
const levelStorageOf = (userId: number) =>
  storageOf(userId).setLanguageCode(LanguageFactory.getCurrent().code);
const currentId = () => User.getCurrent().id;
const read = (storage: LocalStorage) => storage.getAny<ApiParams>(KEY, {});

/** What the learner has set and the server doesn't know yet: it counts more than what the server says. */
export const unsentSettings = (userId = currentId()): ApiParams => ({
  ...read(storageOf(userId)),
  ...read(levelStorageOf(userId)),
});

/** For settings that all devices of the learner share. `sendSettings` tells the server, or the next exchange does. */
export function holdSettings({ language_level, ...changes }: ApiParams): void {
  const storage = storageOf(currentId());
  storage.setAny(KEY, { ...read(storage), ...changes });
  if (language_level !== undefined) levelStorageOf(currentId()).setAny(KEY, { language_level });
}

/** For a level that reaches the server by itself: one that still waits must not undo it. */
export function replaceUnsentLevel(language_level: number): void {
  if (unsentSettings().language_level !== undefined) holdSettings({ language_level });
}

/** The server knows them. What was changed again meanwhile still has to be sent. */
export function forgetSettings(sent: ApiParams, userId = currentId()): void {
  const isNew = ([name, value]: [string, unknown]) =>
    JSON.stringify(value) !== JSON.stringify(sent[name]);
  for (const storage of [storageOf(userId), levelStorageOf(userId)])
    storage.setAny(KEY, Object.fromEntries(Object.entries(read(storage)).filter(isNew)));
}
