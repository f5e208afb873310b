const RUNS = 7;

interface Measured {
  /** Prepares each run. Its time isn't measured. */
  before?: () => Promise<unknown>;
  /** How many times each run repeats the work, if it is too fast to be measured once. */
  repeat?: number;
  ours: () => Promise<unknown>;
  bare: () => Promise<unknown>;
}

export const median = (times: number[]) =>
  times.sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0;

async function timeOf(work: () => Promise<unknown>, repeat: number): Promise<number> {
  const start = performance.now();
  for (let i = 0; i < repeat; i++) await work();
  return (performance.now() - start) / repeat;
}

/** Prints the ratio of `ours` to `bare`, and whether it is within `atMost`, if that is given. */
export function printRatio(
  name: string,
  atMost: number | undefined,
  ours: number,
  bare: number,
  unit = "ms",
): void {
  const ratio = ours / bare;
  const mark = atMost === undefined ? "·" : ratio <= atMost ? "✔" : "✘";
  const limit = atMost === undefined ? "" : `, at most ${Number(atMost.toFixed(2))}`;
  const shown = `${ours.toFixed(2)} ${unit} against ${bare.toFixed(2)} ${unit}`;
  console.log(`${mark} ${name}: ${ratio.toFixed(2)} times${limit} (${shown})`);
}

/** Runs `ours` and `bare` in turn, so that a busy machine slows down both, and prints the ratio. */
export async function compare(name: string, atMost: number, measured: Measured): Promise<void> {
  const times = { ours: [] as number[], bare: [] as number[] };
  for (let run = 0; run <= RUNS; run++) {
    for (const side of ["ours", "bare"] as const) {
      await measured.before?.();
      const time = await timeOf(measured[side], measured.repeat ?? 1);
      // The first round is only a warm-up.
      if (run > 0) times[side].push(time);
    }
  }
  printRatio(name, atMost, median(times.ours), median(times.bare));
}
