import { Accounts } from "./Accounts";
import { Ledger, type LedgerEntry } from "./Ledger";
import { Tokens } from "./Tokens";

/** Everything that the server knows; it lives in memory and ends with the process. */
export class World {
  /** Where the server is reached, without a slash at the end. */
  url = "";
  readonly accounts: Accounts;
  readonly tokens: Tokens;
  /** Signature keys that are refused, by key id. */
  readonly rejectedKeys = new Set<string>();
  /** Seconds. */
  readonly now: () => number;
  private kept = new Map<string, Map<string, LedgerEntry<unknown>>>();

  /** Without lasting ids, the sample learners are others than those of any other server. */
  constructor(milliseconds: () => number = Date.now, areIdsLasting = true) {
    this.accounts = new Accounts(areIdsLasting);
    this.now = () => Math.floor(milliseconds() / 1000);
    this.tokens = new Tokens(this.now);
  }

  /**
   * What is known about one matter ("vocab") of a learner; `place` is a language pair, or nothing for
   * what all pairs share.
   */
  ledger<Row>(userId: number, place: string, matter: string, session = 0): Ledger<Row> {
    const name = [userId, place, matter].join("/");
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
