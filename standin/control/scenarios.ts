import { digestOf } from "../state/Accounts";
import type { ServerState } from "../state/ServerState";
import { fillBusyLearner } from "./busyLearner";
import { SAMPLE_ACCOUNTS } from "./sampleAccounts";

const MONTH = 30 * 86400;

function addSampleAccounts({ accounts, now }: ServerState) {
  for (const { id, name, pair, email, password } of SAMPLE_ACCOUNTS)
    accounts.add({
      id,
      email,
      passwordDigest: digestOf(password),
      username: name,
      primaryPair: pair,
      created: now() - MONTH,
    });
}

/** The data that the server can start with. */
const SCENARIOS = {
  /** The sample accounts with their data, as `npm start` describes them. */
  samples(state: ServerState) {
    addSampleAccounts(state);
    for (const { email, pair, isBusy } of SAMPLE_ACCOUNTS) {
      const account = state.accounts.withEmail(email);
      if (account && isBusy) fillBusyLearner(state, account.id, pair);
    }
  },
  /** The same accounts without any data: nobody has learned anything yet. */
  beginners: addSampleAccounts,
};

export type ScenarioName = keyof typeof SCENARIOS;
export const SCENARIO_NAMES = Object.keys(SCENARIOS) as ScenarioName[];

export function fillWith(state: ServerState, scenario: ScenarioName): void {
  state.empty();
  SCENARIOS[scenario](state);
}
