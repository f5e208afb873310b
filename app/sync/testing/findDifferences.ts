import { totalPoints } from "../../../standin/world/points";
import type { Diary } from "./Diary";
import { MATTERS } from "./matters";
import type { SimulatedLearner } from "./SimulatedLearner";
import type { SimulatedServer } from "./SimulatedServer";

async function statesOnDevice({ program }: SimulatedLearner, pair: string) {
  const states = new Map<string, string>();
  for (const { kind, query } of MATTERS)
    for (const { id, state } of await program.CurrentDatabase.getList(query))
      states.set(`${pair} ${kind} ${id}`, `${state}`);
  return states;
}

/** Each device's last change of a thing must have come to the server, and one of them must hold. */
function lostChanges(server: SimulatedServer, diaries: readonly Diary[], pair: string): string[] {
  const states = server.getStates(pair);
  const changes = diaries.flatMap((diary) => [...diary.changes]);
  const deleted = diaries.flatMap((diary) => [...diary.deleted]);
  return changes.flatMap(([thing, possible]) => {
    if (!thing.startsWith(pair)) return [];
    const state = states.get(thing) ?? "missing";
    const deletion = deleted.find(([name]) => thing.endsWith(` ${name}`));
    if (deletion)
      return deletion[1] && state !== "missing"
        ? [`server: ${thing} is ${state}, but deleted`]
        : [];
    const others = changes.filter(([other]) => other === thing).flatMap(([, all]) => all);
    const [last] = possible;
    const isCertain = possible.length === 1 && last !== "missing";
    const hasCome = !isCertain || server.history.has(`${thing}: ${last}`);
    return [
      ...(hasCome ? [] : [`server: never heard of ${thing}: ${last}`]),
      ...(others.includes(state) ? [] : [`server: ${thing} is ${state}, not ${others}`]),
    ];
  });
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
  const faults = lostChanges(server, diaries, pair);
  const onServer = server.getStates(pair);
  const total = totalPoints(server.world, server.account.id);
  const totals = possibleTotals(diaries);
  const isCertain = !learners.some(({ hasLostSignIn }) => hasLostSignIn);
  if (isCertain && !totals.includes(total))
    faults.push(`server: ${total} points, not ${totals.join(" or ")}`);
  for (const learner of learners) {
    const onDevice = await statesOnDevice(learner, pair);
    for (const thing of new Set([...onDevice.keys(), ...onServer.keys()]))
      if (onDevice.get(thing) !== onServer.get(thing))
        faults.push(
          `${learner.device.name}: ${thing} is ${onDevice.get(thing)}, on the server ${onServer.get(thing)}`,
        );
    faults.push(...(await faultsOfDevice(learner, total)));
  }
  return faults;
}
