export type Timer = ReturnType<typeof setTimeout>;

export interface Timers {
  after(milliseconds: number, action: () => void): Timer;
  every(milliseconds: number, action: () => void): Timer;
  cancel(timer: Timer | undefined): void;
  wait(milliseconds: number): Promise<void>;
  /**
   * Lets the app respond to touches and render. Await this regularly during long work. Unlike other
   * timers, it also works in the background.
   */
  pause(): Promise<void>;
}
