export interface DeviceFacts {
  isTablet(): boolean;
  /** False on an emulator. */
  isPhysical(): boolean;
  osVersion(): string | undefined;
  /** An id that the system gives to this application on this device. */
  id(): Promise<string>;
  /** The application window in layout units. */
  windowSize(): { width: number; height: number };
}
