import { totalPoints } from "../../../standin/world/points";
import type { Diary } from "./Diary";
import { MATTERS } from "./matters";
import type { SimulatedLearner } from "./SimulatedLearner";
import type { SimulatedServer } from "./SimulatedServer";

type States = Record<string, string>;

const sorted = (states: [string, string][]): States =>
  Object.fromEntries(states.sort(([a], [b]) => (a < b ? -1 : 1)));

function statesOnServer(server: SimulatedServer, pair: string): States {
  const states = MATTERS.flatMap(({ kind, onServer: { matter, read } }) =>
    server
      .rows(pair, matter)
      .map(read)
      .flatMap(([id, state]): [string, string][] => (id ? [[`${kind} ${id}`, `${state}`]] : [])),
  );
  return sorted(states);
}

async function statesOnDevice({ program }: SimulatedLearner): Promise<States> {
  const states: [string, string][] = [];
  for (const { kind, onDevice } of MATTERS)
    for (const { id, state } of await program.CurrentDatabase.getList(onDevice))
      states.push([`${kind} ${id}`, `${state}`]);
  return sorted(states);
}

/** Whatever was added up for sure, with any of the sums that the end of an application left in doubt. */
function possibleTotals(diaries: readonly Diary[]): number[] {
  let totals = [diaries.reduce((sum, { points }) => sum + points, 0)];
  for (const { doubtfulPoints } of diaries)
    for (const points of doubtfulPoints)
      totals = [...totals, ...totals.map((total) => total + points)];
  return totals;
}

async function faultsOfDevice(learner: SimulatedLearner, total: number): Promise<string[]> {
  const { program, device } = learner;
  const { CurrentDatabase } = program;
  const count = (table: string) =>
    CurrentDatabase.getValue<number>(`SELECT COUNT(*) FROM ${table}`);
  const facts = {
    "change log": [(await count("QVOfflineList")) ?? 0, 0],
    queues: [(await count("QVOfflineConnection")) ?? 0, 0],
    "unsent points": [(await count("QVGamePoints WHERE is_synced <> 1")) ?? 0, 0],
    "total points": [await CurrentDatabase.getValue("SELECT gamepoints FROM QVUser"), total],
    "is syncing": [program.SynchronizeManager.getInstance().isSyncing(), false],
    "shows a sync": [program.SyncStateStore.getState().isSyncing, false],
  };
  return Object.entries(facts)
    .filter(([, [actual, expected]]) => actual !== expected)
    .map(([name, [actual, expected]]) => `${device.name}: ${name} ${actual}, not ${expected}`);
}

/** What the learner's devices, the server and the learner don't agree on. */
export async function findDifferences(
  server: SimulatedServer,
  learners: readonly SimulatedLearner[],
  diaries: readonly Diary[],
  pair: string,
): Promise<string[]> {
  const faults: string[] = [];
  const onServer = statesOnServer(server, pair);
  const things = new Set(diaries.flatMap(({ changes }) => [...changes.keys()]));
  for (const thing of things) {
    const possible = diaries.flatMap(({ changes }) => changes.get(thing) ?? []);
    const state = onServer[thing] ?? `no ${thing}`;
    if (!possible.includes(state)) faults.push(`server: ${thing} is ${state}, not ${possible}`);
  }
  const total = totalPoints(server.world, server.account.id);
  const totals = possibleTotals(diaries);
  if (!totals.includes(total)) faults.push(`server: ${total} points, not ${totals.join(" or ")}`);
  for (const learner of learners) {
    const onDevice = await statesOnDevice(learner);
    for (const thing of new Set([...Object.keys(onDevice), ...Object.keys(onServer)]))
      if (onDevice[thing] !== onServer[thing])
        faults.push(
          `${learner.device.name}: ${thing} is ${onDevice[thing]}, on the server ${onServer[thing]}`,
        );
    faults.push(...(await faultsOfDevice(learner, total)));
  }
  return faults;
}
