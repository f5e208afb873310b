import type { Call } from "../requests/Call";
import type { Account } from "../world/Accounts";
import type { Ledger } from "../world/Ledger";
import type { World } from "../world/World";

/** A request from a signed-in learner. */
export interface LearnerCall extends Call {
  world: World;
  account: Account;
  session: number;
  /** The learner's data of one kind, such as "vocab", in the language pair of the request. */
  ledger<Row>(matter: string): Ledger<Row>;
  /** The learner's data that all language pairs share, such as points. */
  sharedLedger<Row>(matter: string): Ledger<Row>;
}

/** Returns the response body; undefined is sent as `{ "success": true }`. */
export type Action = (call: LearnerCall) => unknown;
export type Actions = Record<string, Action>;
