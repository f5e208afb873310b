import type { KeyValueStore, StoredValue } from "./types";

let values = new Map<string, StoredValue>();

export const keyValueStore = {
  get: (key) => values.get(key),
  set: (key, value) => void values.set(key, value),
  remove: (key) => void values.delete(key),
  keys: () => [...values.keys()],
} satisfies KeyValueStore;

/** Replaces all values in a test. Without an argument, the storage is empty. */
export function fakeKeyValues(held: Map<string, StoredValue> = new Map()): void {
  values = held;
}
