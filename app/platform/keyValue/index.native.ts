import { getRandomBytes } from "expo-crypto";
import { getItem, type SecureStoreOptions, setItem } from "expo-secure-store";
import { createMMKV } from "react-native-mmkv";
import type { KeyValueStore } from "./types";

const KEY_NAME = "key-value-key";

/**
 * Returns the storage's encryption key, and creates it if necessary. It has 32 characters, the most
 * that AES-256 can use.
 */
function secretKey(options?: SecureStoreOptions): string {
  const stored = getItem(KEY_NAME, options);
  if (stored) return stored;
  const made = Array.from(getRandomBytes(16), (byte) => byte.toString(16).padStart(2, "0")).join(
    "",
  );
  setItem(KEY_NAME, made, options);
  return made;
}

const open = (id: string, options?: SecureStoreOptions) =>
  createMMKV({ id, encryptionKey: secretKey(options), encryptionType: "AES-256" });

/**
 * Opens the storage. Some devices can't decrypt its key any more, for example after a system
 * update. The app then uses a new storage, and the learner has to sign in again.
 */
function openStorage() {
  try {
    return open("qolvera");
  } catch {
    return open("qolvera-spare", { keychainService: "spare" });
  }
}

const storage = openStorage();

/** Stores values as JSON, because the storage doesn't remember their types. */
export const keyValueStore = {
  get(key) {
    const text = storage.getString(key);
    return text === undefined ? undefined : JSON.parse(text);
  },
  set: (key, value) => storage.set(key, JSON.stringify(value)),
  remove: (key) => void storage.remove(key),
  keys: () => storage.getAllKeys(),
} satisfies KeyValueStore;
