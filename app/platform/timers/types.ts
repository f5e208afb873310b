export type Timer = ReturnType<typeof setTimeout>;

export interface Timers {
  after(milliseconds: number, action: () => void): Timer;
  every(milliseconds: number, action: () => void): Timer;
  cancel(timer: Timer | undefined): void;
  wait(milliseconds: number): Promise<void>;
  /** Long work lets touches and pictures pass. It goes on in the background, where other timers stand still. */
  pause(): Promise<void>;
}
