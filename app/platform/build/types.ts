export interface BuildFacts {
  /** Absent when the build's configuration gives none. */
  version: string | undefined;
  internalBuildNumber: number | undefined;
  /** Developer mode exists only in builds that ask for it. */
  isDeveloperMode: boolean;
}
