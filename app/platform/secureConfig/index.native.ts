/*
 * Reads settings from the Expo configuration of the build. Without one, each setting is empty.
 */
import Constants from "expo-constants";
import type { SecureConfig } from "./types";

const settings: Record<string, string | undefined> = Constants.expoConfig?.extra?.settings ?? {};

export const secureConfig = { get: (name) => settings[name] ?? "" } satisfies SecureConfig;
