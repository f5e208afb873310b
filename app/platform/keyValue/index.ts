import { PREFIX } from "./PREFIX";
import type { KeyValueStore } from "./types";

/** Values are kept as JSON text, so that a number comes back as a number. */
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
