import type { ApiParams } from "@/api/ApiParams";
import { User } from "@/core/session/User";
import type { LocalStorage } from "@/core/storage/LocalStorage";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { LanguageFactory } from "@/i18n/LanguageFactory";

const KEY = STORAGE_KEYS.SETTINGS.UNSENT;

/** Stored for each learner, because others may use the device before the settings are sent. */
const storageOf = (userId: number) => StorageFactory.getDefault().setUserId(userId);
/** The level is also stored for each language, because learners have a separate level in each. */
const levelStorageOf = (userId: number) =>
  storageOf(userId).setLanguageCode(LanguageFactory.getCurrent().code);
const currentId = () => User.getCurrent().id;
const read = (storage: LocalStorage) => storage.getAny<ApiParams>(KEY, {});

/**
 * Settings that the server hasn't received yet. They take precedence over settings from the server.
 */
export const unsentSettings = (userId = currentId()): ApiParams => ({
  ...read(storageOf(userId)),
  ...read(levelStorageOf(userId)),
});

/**
 * Stores changes of shared settings until `sendSettings` or the next sync sends them to the server.
 */
export function queueSettings({ language_level, ...changes }: ApiParams): void {
  const storage = storageOf(currentId());
  storage.setAny(KEY, { ...read(storage), ...changes });
  if (language_level !== undefined) levelStorageOf(currentId()).setAny(KEY, { language_level });
}

/**
 * Call it when a level is sent separately, so that an older unsent level doesn't overwrite it
 * later.
 */
export function replaceUnsentLevel(language_level: number): void {
  if (unsentSettings().language_level !== undefined) queueSettings({ language_level });
}

/**
 * Removes settings that the server has received, except those that have changed again meanwhile.
 */
export function forgetSettings(sent: ApiParams, userId = currentId()): void {
  const isNew = ([name, value]: [string, unknown]) =>
    JSON.stringify(value) !== JSON.stringify(sent[name]);
  for (const storage of [storageOf(userId), levelStorageOf(userId)])
    storage.setAny(KEY, Object.fromEntries(Object.entries(read(storage)).filter(isNew)));
}
