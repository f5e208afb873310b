import type { HttpCall } from "@/platform/http/types";
import { fieldsOf } from "./fieldsOf";
import type { SimulatedTime } from "./SimulatedTime";

/**
 * Checks that a device never asks only for changes made after its last request to the same URL: it
 * would miss those in between.
 */
export class CallDates {
  private readonly latest = new Map<string, number>();
  private readonly start: number;

  constructor(private readonly time: SimulatedTime) {
    this.start = time.now;
  }

  /** Returns a description of the error, if there is one. */
  check(url: string, call: HttpCall): string | undefined {
    const { now } = this.time;
    const latest = this.latest.get(url) ?? this.start;
    this.latest.set(url, now);
    const { id, date } = fieldsOf(call);
    // If there is an ID, the request sends a change, and `date` is the date of this change.
    if (id === undefined && date * 1000 > latest)
      return `${url} asks for changes since ${date}, although the last request was sent at ${latest / 1000}`;
  }
}
