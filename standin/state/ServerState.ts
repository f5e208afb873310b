import { randomBytes } from "node:crypto";
import { Accounts } from "./Accounts";
import { Ledger, type LedgerEntry } from "./Ledger";
import { Tokens } from "./Tokens";

/** All data of the server. It is kept in memory and lost when the process ends. */
export class ServerState {
  /** The server's URL without a trailing slash. */
  url = "";
  readonly accounts: Accounts;
  readonly tokens: Tokens;
  /** The ids of signature keys that the server rejects. */
  readonly rejectedKeys = new Set<string>();
  /** The server's time in seconds. */
  readonly now: () => number;
  /** Simulations replace it, so that runs with the same seed are identical. */
  randomBytes: (count: number) => Uint8Array = randomBytes;
  private kept = new Map<string, Map<string, LedgerEntry<unknown>>>();

  /** With `areIdsLasting`, the sample learners have the same ids each time the server starts. */
  constructor(milliseconds: () => number = Date.now, areIdsLasting = true) {
    this.accounts = new Accounts(areIdsLasting);
    this.now = () => Math.floor(milliseconds() / 1000);
    this.tokens = new Tokens(this.now);
  }

  /**
   * A learner's data of one kind (`dataKind`), such as "vocab". `place` is a language pair, or ""
   * for data that all pairs share.
   */
  ledger<Row>(userId: number, place: string, dataKind: string, session = 0): Ledger<Row> {
    const name = [userId, place, dataKind].join("/");
    const entries = this.kept.get(name) ?? new Map<string, LedgerEntry<unknown>>();
    this.kept.set(name, entries);
    return new Ledger(entries as Map<string, LedgerEntry<Row>>, this.now, session);
  }

  empty(): void {
    this.accounts.empty();
    this.kept = new Map();
    this.rejectedKeys.clear();
  }
}
