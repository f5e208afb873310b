import { getRandomBytes } from "expo-crypto";
import { getItem, setItem } from "expo-secure-store";
import { createMMKV } from "react-native-mmkv";
import type { KeyValueStore } from "./types";

const KEY_NAME = "key-value-key";

/** 32 characters: the most that AES-256 takes here. */
function secretKey(): string {
  const stored = getItem(KEY_NAME);
  if (stored) return stored;
  const made = Array.from(getRandomBytes(16), (byte) => byte.toString(16).padStart(2, "0")).join(
    "",
  );
  setItem(KEY_NAME, made);
  return made;
}

const storage = createMMKV({
  id: "qolvera",
  encryptionKey: secretKey(),
  encryptionType: "AES-256",
});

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
