export interface DeviceFacts {
  isTablet(): boolean;
  /** False on an emulator. */
  isPhysical(): boolean;
  osVersion(): string | undefined;
  /** An ID for this app on this device, which stays the same after a restart. */
  id(): Promise<string>;
  /** The size of the app's window in layout points. */
  windowSize(): { width: number; height: number };
}
