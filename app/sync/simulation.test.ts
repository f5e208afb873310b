import { bundleProgram } from "./testing/bundleProgram";
import { simulate } from "./testing/simulate";

const SECONDS = 30;

/**
 * Each time other runs than before. SEED=7 repeats one and tells what happened; SEEDS=1000 is how many to
 * run, from SEED on.
 */
const { SEED, SEEDS } = process.env;
const FIRST = Number(SEED ?? Date.now() % 1_000_000_000);
const COUNT = Number(SEEDS ?? (SEED ? 1 : Number.POSITIVE_INFINITY));

test("whatever goes wrong on the way, the learner's devices and the server agree in the end", async () => {
  const launch = await bundleProgram();
  const end = SEEDS ? Number.POSITIVE_INFINITY : Date.now() + SECONDS * 1000;
  for (let seed = FIRST; seed < FIRST + COUNT && Date.now() < end; seed++) {
    const { faults, story } = await simulate(seed, launch);
    if (faults.length) console.error(`SEED=${seed}\n${story.join("\n")}`);
    expect({ seed, faults }).toEqual({ seed, faults: [] });
  }
}, 3_600_000);

test.each([5, 6])(
  "seed %i repeats its run, however busy the machine is",
  async (seed) => {
    const launch = await bundleProgram();
    expect(await simulate(seed, launch)).toEqual(await simulate(seed, launch));
  },
  60_000,
);
