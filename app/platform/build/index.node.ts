/*
 * Provides fixed build facts that `fakeBuildFacts` can override.
 */
import type { BuildFacts } from "./types";

const usual: BuildFacts = { version: "1.0.0", internalBuildNumber: 1, isDeveloperMode: false };

export const buildFacts: BuildFacts = { ...usual };

export function fakeBuildFacts(facts: Partial<BuildFacts> = {}): void {
  // Changes the exported object in place, so importers see it. Facts left out return to `usual`.
  Object.assign(buildFacts, usual, facts);
}
