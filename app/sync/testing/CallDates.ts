import type { HttpCall } from "@/platform/http/types";
import { fieldsOf } from "./fieldsOf";
import type { SimulatedTime } from "./SimulatedTime";

/**
 * A device asks for the news since one of its earlier calls of the same kind, in the same language.
 * A later date would leave out what happened in between.
 */
export class CallDates {
  private readonly latest = new Map<string, number>();
  private readonly start: number;

  constructor(private readonly time: SimulatedTime) {
    this.start = time.now;
  }

  /** Gives the fault, if there is one. */
  check(url: string, call: HttpCall): string | undefined {
    const { now } = this.time;
    const latest = this.latest.get(url) ?? this.start;
    this.latest.set(url, now);
    const { id, date } = fieldsOf(call);
    // With an id it is the date of what is told, not that of the last news.
    if (id === undefined && date * 1000 > latest)
      return `${url} asks for news since ${date}, though its last call was at ${latest / 1000}`;
  }
}
