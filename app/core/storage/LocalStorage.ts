/*
 * Reads and writes typed values under keys that can carry a user ID and a language pair. Getters
 * and setters go through `read` and `write`, which let `scoped` build the full key. A getter
 * returns its default if the stored type doesn't fit, and structured values are kept as JSON text.
 * The scope is mutable, so changing it redirects all later calls on the same instance.
 */
import { keyValueStore } from "@/platform/keyValue";

/**
 * Null and undefined throw, but text without leading digits gives NaN, which `setBool` stores as
 * false.
 */
const wholeNumber = (value: unknown): number => {
  if (value === undefined || value === null) throw new Error("A value is needed");
  return Math.trunc(typeof value === "number" ? value : Number.parseInt(String(value), 10));
};

/** Typed access to the key-value store, optionally scoped by user and language pair. */
export class LocalStorage {
  constructor(
    private userId?: number,
    private languageCode?: string,
  ) {}

  setUserId(userId: number | undefined): this {
    this.userId = userId;
    return this;
  }

  setLanguageCode(languageCode: string | undefined): this {
    this.languageCode = languageCode;
    return this;
  }

  getString(key: string, defaultValue = ""): string {
    const value = this.read(key);
    return typeof value === "string" ? value : defaultValue;
  }

  getNumber(key: string, defaultValue = 0): number {
    const value = this.read(key);
    return typeof value === "number" ? value : defaultValue;
  }

  getBool(key: string, defaultValue = false): boolean {
    return this.getBoolOrNull(key) ?? defaultValue;
  }

  /**
   * Null distinguishes a flag that was never stored from a stored false.
   */
  getBoolOrNull(key: string): boolean | null {
    const value = this.read(key);
    return typeof value === "boolean" ? value : null;
  }

  /** Returns null for a stored null, not the default. */
  getAny<Value>(key: string, defaultValue: Value): Value;
  getAny<Value>(key: string): Value | undefined;
  getAny<Value>(key: string, defaultValue?: Value): Value | undefined {
    const text = this.read(key);
    if (typeof text !== "string") return defaultValue;
    try {
      return JSON.parse(text);
    } catch {
      return defaultValue;
    }
  }

  /**
   * Null is stored as text, so `getString` doesn't return its default afterwards.
   */
  setString(key: string, value: unknown): void {
    this.write(key, value === undefined || value === null ? "" : String(value));
  }

  /** Truncates decimals. */
  setNumber(key: string, value: number): void {
    this.write(key, wholeNumber(value));
  }

  /** Also accepts numbers and numeric strings, where 0 means false. */
  setBool(key: string, value: boolean | number | string): void {
    // Numbers aren't truncated here: 0.5 gives true, but the text "0.5" is parsed to 0 and gives
    // false.
    const isPlain = typeof value === "boolean" || typeof value === "number";
    this.write(key, Boolean(isPlain ? value : wholeNumber(value)));
  }

  setAny(key: string, value: unknown): void {
    // `JSON.stringify(undefined)` returns undefined instead of text, hence the null.
    this.write(key, JSON.stringify(value ?? null));
  }

  increaseNumber(key: string): number {
    const next = this.getNumber(key) + 1;
    this.setNumber(key, next);
    return next;
  }

  remove(key: string): void {
    keyValueStore.remove(this.scoped(key));
  }

  /**
   * Removes all keys of this scope, but none if there is no scope. For a user, this includes the
   * keys for single languages.
   */
  removeAll(): void {
    // The underscore ends the prefix: for user 4, "u4_" matches "u4_es-en_flag" but not
    // "u42_flag".
    for (const key of keyValueStore.keys())
      if (key.startsWith(`${this.scoped("")}_`)) keyValueStore.remove(key);
  }

  private read(key: string) {
    return keyValueStore.get(this.scoped(key));
  }

  private write(key: string, value: string | number | boolean): void {
    keyValueStore.set(this.scoped(key), value);
  }

  private scoped(key: string): string {
    // User 42 with "es-en" and "flag" gives "u42_es-en_flag". Falsy parts are dropped along with
    // their underscore.
    return [this.userId && `u${this.userId}`, this.languageCode, key].filter(Boolean).join("_");
  }
}
