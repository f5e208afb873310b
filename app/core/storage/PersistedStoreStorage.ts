import { createJSONStorage, type StateStorage } from "zustand/middleware";
import { keyValueStore } from "@/platform/keyValue";

/** Stores the state that survives a restart of the app. Its keys start with "app-". */
export const PersistedStoreStorage = {
  setItem: (name, text) => keyValueStore.set(name, text),
  getItem(name) {
    const text = keyValueStore.get(name);
    return typeof text === "string" ? text : null;
  },
  removeItem: (name) => keyValueStore.remove(name),
} satisfies StateStorage;

/** Use it as `storage` for a store's `persist`. */
export const persistedStorage = <State>() => createJSONStorage<State>(() => PersistedStoreStorage);
