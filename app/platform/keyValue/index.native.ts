import { getRandomBytes } from "expo-crypto";
import { getItem, type SecureStoreOptions, setItem } from "expo-secure-store";
import { createMMKV } from "react-native-mmkv";
import type { KeyValueStore } from "./types";

const KEY_NAME = "key-value-key";

/** 32 characters: the most that AES-256 takes here. */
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
 * Some devices can't open their own secrets any more, as after an update of the system. The learner
 * then signs in once more: without a storage the application wouldn't even start.
 */
function openStorage() {
  try {
    return open("qolvera");
  } catch {
    return open("qolvera-spare", { keychainService: "spare" });
  }
}

const storage = openStorage();

/** Values are kept as JSON text: the storage itself forgets their types. */
export const keyValueStore = {
  get(key) {
    const text = storage.getString(key);
    return text === undefined ? undefined : JSON.parse(text);
  },
  set: (key, value) => storage.set(key, JSON.stringify(value)),
  remove: (key) => void storage.remove(key),
  keys: () => storage.getAllKeys(),
} satisfies KeyValueStore;
