export type StoredValue = string | number | boolean;

/**
 * Stores settings and other single values, which are kept after a restart. All methods are
 * synchronous.
 */
export interface KeyValueStore {
  get(key: string): StoredValue | undefined;
  set(key: string, value: StoredValue): void;
  remove(key: string): void;
  keys(): string[];
}
