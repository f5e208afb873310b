/*
 * Serves settings that tests replace as a whole. Calling `fakeSecureConfig` without an argument
 * clears them.
 */
import type { SecureConfig } from "./types";

let settings: Record<string, string | undefined> = {};

export const secureConfig = { get: (name) => settings[name] ?? "" } satisfies SecureConfig;

export function fakeSecureConfig(values: Record<string, string | undefined> = {}): void {
  settings = values;
}
