import type { HttpCall } from "@/platform/http/types";
import type { SimulatedTime } from "./SimulatedTime";

/**
 * A device asks for the news since one of its earlier calls of the same kind, in the same language.
 * A later date would leave out what happened in between, unless it is so late that the server takes it
 * for a wrong one.
 */
export class CallDates {
  private readonly latest = new Map<string, number>();
  private readonly start: number;

  constructor(private readonly time: SimulatedTime) {
    this.start = time.now;
  }

  /** Gives the fault, if there is one. The time is the device's own, in milliseconds. */
  check(url: string, { body }: HttpCall, now: number): string | undefined {
    const latest = this.latest.get(url) ?? this.start;
    this.latest.set(url, Math.max(latest, now));
    const { id, date } = JSON.parse(String(body ?? "{}"));
    // With an id it is the date of what is told, not that of the last news.
    if (id === undefined && date * 1000 > latest && date * 1000 <= this.time.now)
      return `${url} asks for news since ${date}, though its last call was at ${latest / 1000}`;
  }
}
