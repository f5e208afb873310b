import type { Call } from "../requests/Call";
import type { Account } from "../state/Accounts";
import type { Ledger } from "../state/Ledger";
import type { ServerState } from "../state/ServerState";

/** A request from a signed-in learner. */
export interface LearnerCall extends Call {
  state: ServerState;
  account: Account;
  session: number;
  /** The learner's data of one kind, such as "vocab", in the language pair of the request. */
  ledger<Row>(dataKind: string): Ledger<Row>;
  /** The learner's data that all language pairs share, such as points. */
  sharedLedger<Row>(dataKind: string): Ledger<Row>;
}

/** Returns the response body; undefined is sent as `{ "success": true }`. */
export type Action = (call: LearnerCall) => unknown;
export type Actions = Record<string, Action>;
