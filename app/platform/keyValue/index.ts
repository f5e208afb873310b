import { PREFIX } from "./PREFIX";
import type { KeyValueStore } from "./types";

/** Stores values as JSON, so that a number is read back as a number. */
export const keyValueStore = {
  get(key) {
    const text = localStorage.getItem(PREFIX + key);
    return text === null ? undefined : JSON.parse(text);
  },
  set: (key, value) => localStorage.setItem(PREFIX + key, JSON.stringify(value)),
  remove: (key) => localStorage.removeItem(PREFIX + key),
  keys: () =>
    Object.keys(localStorage)
      .filter((key) => key.startsWith(PREFIX))
      .map((key) => key.slice(PREFIX.length)),
} satisfies KeyValueStore;
