export type StoredValue = string | number | boolean;

/** One application-wide store, kept across launches; every call answers at once. */
export interface KeyValueStore {
  get(key: string): StoredValue | undefined;
  set(key: string, value: StoredValue): void;
  remove(key: string): void;
  keys(): string[];
}
