import Constants from "expo-constants";
import type { SecureConfig } from "./types";

type Settings = Record<string, string | undefined>;

/**
 * Settings from the server that delivers the page, such as its own address. They override the
 * settings of the build.
 */
const ofPage = (): Settings => (globalThis as { qolveraSettings?: Settings }).qolveraSettings ?? {};

const ofBuild: Settings = Constants.expoConfig?.extra?.settings ?? {};

export const secureConfig = {
  get: (name) => ofPage()[name] ?? ofBuild[name] ?? "",
} satisfies SecureConfig;
