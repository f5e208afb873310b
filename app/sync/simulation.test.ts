import { bundleApp } from "./testing/bundleApp";
import { simulate } from "./testing/simulate";

/** In milliseconds. Long enough for any machine. */
const TIMEOUT = 3_600_000;

/**
 * By default, the runs are the same each time. SEED=7 repeats a single run. SEEDS=1000 starts 1,000
 * runs, beginning with SEED, or with a different seed each time if SEED isn't set.
 */
const { SEED, SEEDS } = process.env;
const FIRST = Number(SEED ?? (SEEDS ? Date.now() % 1_000_000_000 : 1));
const COUNT = Number(SEEDS ?? (SEED ? 1 : 20));

test(
  "the learner's devices and the server end up with the same data, even after failures",
  async () => {
    const launch = await bundleApp();
    for (let seed = FIRST; seed < FIRST + COUNT; seed++) {
      const { faults, story } = await simulate(seed, launch);
      if (faults.length) console.error(`SEED=${seed}\n${story.join("\n")}`);
      expect({ seed, faults }).toEqual({ seed, faults: [] });
    }
  },
  TIMEOUT,
);

test.each([5, 6])(
  "the simulation with seed %i runs the same way each time",
  async (seed) => {
    const launch = await bundleApp();
    expect(await simulate(seed, launch)).toEqual(await simulate(seed, launch));
  },
  TIMEOUT,
);
