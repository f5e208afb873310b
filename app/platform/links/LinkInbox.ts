/*
 * Holds one link at a time and tells its watchers when one arrives. They get no link themselves
 * and have to call `take`, which empties the inbox.
 */
import type { IncomingLinks } from "./types";

/** Keeps the latest link until `take` is called. */
export class LinkInbox implements IncomingLinks {
  private link: string | undefined;
  private readonly watchers = new Set<() => void>();

  receive(link: string): void {
    this.link = link;
    // The copy keeps watchers that are added meanwhile out of this round.
    for (const report of [...this.watchers]) report();
  }

  take(): string | undefined {
    const { link } = this;
    this.link = undefined;
    return link;
  }

  watch(onLink: () => void): () => void {
    this.watchers.add(onLink);
    return () => void this.watchers.delete(onLink);
  }
}
