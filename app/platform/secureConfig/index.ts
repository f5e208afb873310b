import Constants from "expo-constants";
import type { SecureConfig } from "./types";

type Settings = Record<string, string | undefined>;

/** The server that hands out the page may supply settings of its own, such as its address. */
const ofPage = (): Settings => (globalThis as { qolveraSettings?: Settings }).qolveraSettings ?? {};

const ofBuild: Settings = Constants.expoConfig?.extra?.settings ?? {};

export const secureConfig = {
  get: (name) => ofPage()[name] ?? ofBuild[name] ?? "",
} satisfies SecureConfig;
