import { createJSONStorage, type StateStorage } from "zustand/middleware";
import { keyValueStore } from "@/platform/keyValue";

/** Keeps the state stores that outlive the process. Their names begin with "app-". */
export const PersistedStoreStorage = {
  setItem: (name, text) => keyValueStore.set(name, text),
  getItem(name) {
    const text = keyValueStore.get(name);
    return typeof text === "string" ? text : null;
  },
  removeItem: (name) => keyValueStore.remove(name),
} satisfies StateStorage;

/** What a store's `persist` takes as its `storage`. */
export const persistedStorage = <State>() => createJSONStorage<State>(() => PersistedStoreStorage);
