/**
 * `isInside` tells whether the current code was called by work that `run` has started and that
 * hasn't ended yet, even if there were `await`s in between.
 */
export interface CallScope {
  run<Result>(work: () => Promise<Result>): Promise<Result>;
  isInside(): boolean;
}
