/** Tells whether a call is made by a piece of work that still runs, however many awaits lie between. */
export interface CallScope {
  run<Result>(work: () => Promise<Result>): Promise<Result>;
  isInside(): boolean;
}
