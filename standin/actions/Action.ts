import type { Call } from "../requests/Call";
import type { Account } from "../world/Accounts";
import type { Ledger } from "../world/Ledger";
import type { World } from "../world/World";

/** A call of a signed-in learner. */
export interface LearnerCall extends Call {
  world: World;
  account: Account;
  session: number;
  /** What the learner told about one matter, in the pair of the address. */
  ledger<Row>(matter: string): Ledger<Row>;
  /** The same for matters that all pairs share. */
  sharedLedger<Row>(matter: string): Ledger<Row>;
}

/** Returns the body of the answer; nothing means plain success. */
export type Action = (call: LearnerCall) => unknown;
export type Actions = Record<string, Action>;
