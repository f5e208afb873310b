export interface BuildFacts {
  /** Undefined if the build configuration has no version. */
  version: string | undefined;
  internalBuildNumber: number | undefined;
  /** Only true if the app was built with `DEVELOPER_MODE=true`. */
  isDeveloperMode: boolean;
}
