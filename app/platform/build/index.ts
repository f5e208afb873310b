import Constants from "expo-constants";
import type { BuildFacts } from "./types";

const config = Constants.expoConfig;

export const buildFacts: BuildFacts = {
  version: config?.version,
  internalBuildNumber: config?.extra?.internalBuildNumber,
  isDeveloperMode: config?.extra?.isDeveloperMode === true,
};
