import type { OwnSet } from "../../../standin/actions/flashcards";
import type { SAMPLE_ACCOUNTS } from "../../../standin/control/sampleAccounts";
import type { ServerState } from "../../../standin/state/ServerState";
import { AnswerWatch } from "./AnswerWatch";
import { DATA_KINDS } from "./dataKinds";

/** The server's data about one learner, from all devices. */
export class LearnerOnServer {
  /** All states that were ever on the server, such as "es-en playlist phone 5: here". */
  readonly history = new Set<string>();
  readonly answers: AnswerWatch;

  constructor(
    private readonly state: ServerState,
    readonly account: (typeof SAMPLE_ACCOUNTS)[number],
    private readonly pairs: readonly string[],
  ) {
    this.answers = new AnswerWatch(state, this, pairs);
  }

  /** Returns the current state of the learner's data, by names such as "es-en word 3". */
  getStates(pair: string): Map<string, string> {
    const rowsOf = (ledger: string) => this.state.ledger(this.account.id, pair, ledger).all();
    const sets = new Map((rowsOf("sets") as OwnSet[]).map((set) => [set.id, set]));
    const states = DATA_KINDS.flatMap(({ kind, ledger, read }) =>
      rowsOf(ledger)
        .flatMap((row) => read(row, sets))
        .map(([id, state]): [string, string] => [`${pair} ${kind} ${id}`, `${state}`]),
    );
    const goal = this.state.accounts.get(this.account.id)?.settings.daily_goal;
    if (goal) states.push([`${pair} setting goal`, `${goal}`]);
    return new Map(states);
  }

  noteStates(): void {
    for (const pair of this.pairs)
      for (const [thing, state] of this.getStates(pair)) this.history.add(`${thing}: ${state}`);
  }

  /** Changes the language on the server, as another device of the learner would. */
  changeLanguage(pair: string): void {
    const account = this.state.accounts.get(this.account.id);
    if (account) account.primaryPair = pair;
  }
}
