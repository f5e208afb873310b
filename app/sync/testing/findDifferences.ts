import { totalPoints } from "../../../standin/state/points";
import { DATA_KINDS } from "./dataKinds";
import type { ExpectedState } from "./ExpectedState";
import type { LearnerOnServer } from "./LearnerOnServer";
import type { SimulatedLearner } from "./SimulatedLearner";
import type { SimulatedServer } from "./SimulatedServer";

async function statesOnDevice({ device }: SimulatedLearner, pair: string) {
  const states = new Map<string, string>();
  for (const { kind, query } of DATA_KINDS)
    for (const { id, state } of await device.read(query))
      states.set(`${pair} ${kind} ${id}`, `${state}`);
  return states;
}

/**
 * Returns the confirmed changes on one device that the server has never received, as names such as
 * "es-en word 3" with their states. Leaves out deletions, and changes that another device has made
 * as well: the server can't tell which device has sent them.
 */
function unheardChanges(
  server: LearnerOnServer,
  expected: ExpectedState,
  all: readonly ExpectedState[],
) {
  const others = all.filter((other) => other !== expected);
  const isDeleted = (thing: string) =>
    all.some(({ deleted }) => [...deleted.keys()].some((name) => thing.endsWith(` ${name}`)));
  return [...expected.changes].flatMap(([thing, [state = "", ...doubts]]): [string, string][] => {
    const done = `${thing}: ${state}`;
    const isHeard = server.history.has(done) || others.some((other) => other.done.has(done));
    return state === "missing" || doubts.length || isHeard || isDeleted(thing)
      ? []
      : [[thing, state]];
  });
}

/** Finds lost edits: they are gone from the device, and the server never received them. */
export async function findLostEdits(
  server: SimulatedServer,
  learner: SimulatedLearner,
  expected: ExpectedState,
  all: readonly ExpectedState[],
): Promise<string[]> {
  const pair = learner.app.LanguageFactory.getCurrent().code;
  const states = await statesOnDevice(learner, pair);
  const lost = unheardChanges(server.learner, expected, all)
    .filter(([thing, state]) => thing.startsWith(pair) && states.get(thing) !== state)
    .map(
      ([thing, state]) =>
        `${learner.device.name}: ${thing} is ${states.get(thing)}, and ${state} was never sent`,
    );
  return [...lost, ...server.learner.answers.findLost(expected, pair, states)];
}

/** Finds changes on a device that the server should have received by now, but hasn't. */
export const findUnheard = (
  server: LearnerOnServer,
  expected: ExpectedState,
  all: readonly ExpectedState[] = [expected],
  pair = "",
) => [
  ...unheardChanges(server, expected, all)
    .filter(([thing]) => thing.startsWith(pair))
    .map(([thing, state]) => `server: never received ${thing}: ${state}`),
  ...server.answers.findLost(expected, pair),
];

/** The state of a word that the server has added to the vocabulary itself, after an answer. */
const STARTED_WORD = "1 from null";

/** Finds data whose state on the server isn't the last state on any device. */
export function lostChanges(
  server: LearnerOnServer,
  expectedStates: readonly ExpectedState[],
  pair: string,
): string[] {
  const states = server.getStates(pair);
  const changes = expectedStates.flatMap((expected) => [...expected.changes]);
  const deleted = expectedStates.flatMap((expected) => [...expected.deleted]);
  return changes.flatMap(([thing]) => {
    if (!thing.startsWith(pair)) return [];
    const known = states.get(thing);
    const state = known === undefined || known === STARTED_WORD ? "missing" : known;
    const deletion = deleted.find(([name]) => thing.endsWith(` ${name}`));
    if (deletion)
      return deletion[1] && state !== "missing"
        ? [`server: ${thing} is ${state}, but deleted`]
        : [];
    const others = changes.filter(([other]) => other === thing).flatMap(([, all]) => all);
    return others.includes(state) ? [] : [`server: ${thing} is ${state}, not ${others}`];
  });
}

/** The kinds of data whose names are different for each learner and language. */
const OWN_KINDS = /^\S+ (word|answer|caption|playlist|set) /;

/** Finds data on the server that the learner has never created or changed in this language. */
export function foreignThings(
  server: LearnerOnServer,
  expectedStates: readonly ExpectedState[],
  pair: string,
): string[] {
  const done = new Set(
    expectedStates.flatMap(({ answered, changes }) => [
      ...changes.keys(),
      ...answered,
      ...[...answered].map((thing) => thing.replace(" answer ", " word ")),
    ]),
  );
  return [...server.getStates(pair).keys()]
    .filter((thing) => OWN_KINDS.test(thing) && !done.has(thing))
    .map((thing) => `server: ${thing} doesn't belong to ${server.account.name}`);
}

/**
 * Returns all totals that would be correct: the confirmed points, with or without those that may
 * have been saved when the app was killed.
 */
function possibleTotals(expectedStates: readonly ExpectedState[]): number[] {
  let totals = [expectedStates.reduce((sum, { points }) => sum + points, 0)];
  for (const { doubtfulPoints } of expectedStates)
    for (const points of doubtfulPoints)
      totals = [...totals, ...totals.map((total) => total + points)];
  return totals;
}

async function faultsOfDevice(
  { app, device }: SimulatedLearner,
  total: number,
  withdrawn: readonly number[],
): Promise<string[]> {
  const readValue = async (query: string) => Object.values((await device.read(query))[0] ?? {})[0];
  const facts = {
    "change log": [await readValue("SELECT COUNT(*) FROM QVOfflineList"), 0],
    queues: [await readValue("SELECT COUNT(*) FROM QVOfflineConnection"), 0],
    "withdrawn definitions": [
      await readValue(`SELECT COUNT(*) FROM QVDefinition WHERE pk IN (${withdrawn})`),
      0,
    ],
    "unsent points": [await readValue("SELECT COUNT(*) FROM QVGamePoints WHERE is_synced <> 1"), 0],
    "total points": [await readValue("SELECT gamepoints FROM QVUser"), total],
    "is syncing": [app.SynchronizeManager.getInstance().isSyncing(), false],
    "shows that it is syncing": [app.SyncStateStore.getState().isSyncing, false],
  };
  return Object.entries(facts)
    .filter(([, [actual, expected]]) => actual !== expected)
    .map(([name, [actual, expected]]) => `${device.name}: ${name} ${actual}, not ${expected}`);
}

/** Finds the differences between a device and the server. */
export async function compareStates(
  server: LearnerOnServer,
  learner: SimulatedLearner,
  pair: string,
): Promise<string[]> {
  const onServer = server.getStates(pair);
  const onDevice = await statesOnDevice(learner, pair);
  return [...new Set([...onDevice.keys(), ...onServer.keys()])]
    .filter((thing) => onDevice.get(thing) !== onServer.get(thing))
    .map(
      (thing) =>
        `${learner.device.name}: ${thing} is ${onDevice.get(thing)}, on the server ${onServer.get(thing)}`,
    );
}

/** Finds all differences between the devices, the server, and what the learner has done. */
export async function findDifferences(
  server: SimulatedServer,
  learners: readonly SimulatedLearner[],
  expectedStates: readonly ExpectedState[],
  pair: string,
): Promise<string[]> {
  const faults = [
    ...lostChanges(server.learner, expectedStates, pair),
    ...foreignThings(server.learner, expectedStates, pair),
  ];
  for (const expected of expectedStates)
    faults.push(...findUnheard(server.learner, expected, expectedStates, pair));
  const total = totalPoints(server.state, server.learner.account.id);
  const totals = possibleTotals(expectedStates);
  if (!totals.includes(total)) faults.push(`server: ${total} points, not ${totals.join(" or ")}`);
  for (const learner of learners) {
    faults.push(...(await compareStates(server.learner, learner, pair)));
    faults.push(...(await faultsOfDevice(learner, total, server.withdrawnDefinitions)));
  }
  return faults;
}
