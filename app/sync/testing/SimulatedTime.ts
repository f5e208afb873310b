import { setImmediate as nextTurn } from "node:timers/promises";
import type { Timer, Timers } from "@/platform/timers/types";

interface Alarm {
  at: number;
  every?: number;
  action: () => void;
}

/** After this many turns of the event loop, the app is only waiting for timers. */
const QUIET_TURNS = 3;

/** A fake clock with timers. Its time only passes when the test says so, without real delays. */
export class SimulatedTime {
  /** Milliseconds since the epoch. */
  now: number;
  private alarms: Alarm[] = [];

  constructor(start: number) {
    this.now = start;
  }

  readonly timers: Timers = {
    after: (ms, action) => this.add({ at: this.now + ms, action }),
    every: (ms, action) => this.add({ at: this.now + ms, every: ms, action }),
    cancel: (timer) => {
      this.alarms = this.alarms.filter((alarm) => alarm !== (timer as unknown));
    },
    wait: (ms) => new Promise((resolve) => void this.timers.after(ms, resolve)),
    pause: () => this.timers.wait(0),
  };

  async pass(ms: number): Promise<void> {
    const end = this.now + ms;
    await this.settle();
    while (this.ring(end)) await this.settle();
    this.now = end;
  }

  /** Lets time pass until the work is done. */
  async until<Result>(work: Promise<Result>): Promise<Result> {
    let isDone = false;
    const end = () => {
      isDone = true;
    };
    work.then(end, end);
    await this.settle();
    while (!isDone) {
      if (!this.ring(Number.POSITIVE_INFINITY))
        throw new Error("The work never ends, because no timer is left");
      await this.settle();
    }
    return work;
  }

  /** Waits for everything that doesn't depend on timers. */
  async settle(): Promise<void> {
    for (let turn = 0; turn < QUIET_TURNS; turn++) await nextTurn();
  }

  private add(alarm: Alarm): Timer {
    this.alarms.push(alarm);
    return alarm as unknown as Timer;
  }

  /** Triggers the next alarm if it is due by `end`. Returns whether there was one. */
  private ring(end: number): boolean {
    const next = this.alarms.reduce<Alarm | undefined>(
      (first, alarm) => (first && first.at <= alarm.at ? first : alarm),
      undefined,
    );
    if (!next || next.at > end) return false;
    this.now = Math.max(this.now, next.at);
    this.alarms = this.alarms.filter((alarm) => alarm !== next);
    if (next.every) this.add({ ...next, at: next.at + next.every });
    next.action();
    return true;
  }
}
