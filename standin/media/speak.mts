// Records all words and sentences that have no recording yet, in one language or in all.
import { mkdtempSync, rmSync } from "node:fs";
import { availableParallelism, tmpdir } from "node:os";
import path from "node:path";
import { loadPair } from "../content/load";
import { PAIR_CODES } from "../content/pairs";
import type { Speech } from "../content/types";
import { LAME_OPTIONS, RAW } from "./sound/mp3";
import { scriptsOf, textToSay } from "./sound/pronounce";
import { Recordings } from "./sound/Recordings";
import { run } from "./sound/run";
import { FILE, speakerOf, TEXT } from "./sound/voices";

/**
 * Trims the beginning and turns the sound round. It is applied twice in a row: the second pass
 * trims what was the end and restores the direction.
 */
const CUT_SILENCE = ["silence", "1", "0.01", "0.1%", "reverse"];
/** Some voices make a long pause after each full stop. */
const SHORTEN_PAUSES = ["silence", "-l", "1", "0.01", "0.1%", "-1", "0.45", "0.1%"];
/** Removes the bass, which small loudspeakers can't play, sets the volume, and adds silence. */
const POLISH = ["highpass", "90", "norm", "-2", "pad", "0.03", "0.06"];
/**
 * Shared by all the recordings of this run, and removed in the `finally` block at the end.
 */
const folder = mkdtempSync(path.join(tmpdir(), "voices-"));

const escaped = (text: string) => text.replace(/[&<>]/g, " ");

async function record(learnt: string, { id, voice }: Speech, text: string): Promise<Uint8Array> {
  const file = path.join(folder, `${id}.wav`);
  const { command, effects } = speakerOf(learnt, voice);
  // The text is inserted by a function because `replace` would interpret patterns such as `$&` in
  // a plain string.
  const order = command.map((word) => word.replace(FILE, file).replace(TEXT, () => escaped(text)));
  await run(order, text);
  const sound = await run([
    ...["sox", file, ...RAW, "gain", "-6", ...CUT_SILENCE, ...CUT_SILENCE, ...SHORTEN_PAUSES],
    ...effects,
    ...POLISH,
  ]);
  // Not reached if sox fails; the file then stays until the whole folder is removed.
  rmSync(file);
  return run(["lame", ...LAME_OPTIONS], sound);
}

async function recordAll(learnt: string): Promise<void> {
  const recordings = Recordings.read(learnt);
  const pairs = PAIR_CODES.filter((code) => code.startsWith(learnt)).map(loadPair);
  // Pairs with the same learnt language can share speeches; the map keeps one for each id, so that
  // none is recorded twice.
  const speeches = new Map(pairs.flatMap((pair) => pair.speeches).map((one) => [one.id, one]));
  // Returning here also skips `save`, which would replace an existing pack with an empty one.
  if (!speeches.size) return;
  const scripts = new Map(pairs.flatMap((pair) => [...scriptsOf(pair)]));
  const missing = [...speeches.values()].filter(({ id }) => !recordings.get(id));
  console.log(`${learnt}: ${speeches.size} recordings, ${missing.length} to make`);
  const work = async () => {
    // All workers take from the same array. `pop` runs without interruption, so no two of them get
    // the same speech.
    for (let next = missing.pop(); next; next = missing.pop()) {
      // A failure costs only this recording: the loop goes on, the others are saved, and the exit
      // code becomes 1. The id stays missing, so the next run tries it again.
      try {
        const text = await textToSay(learnt, next, scripts.get(next.id));
        recordings.set(next.id, await record(learnt, next, text));
      } catch (error) {
        console.error(`Can't record "${next.text}":`, error);
        process.exitCode = 1;
      }
    }
  };
  await Promise.all(Array.from({ length: availableParallelism() }, work));
  // Saved once, after all workers have finished. Recordings whose ids no longer occur in the
  // speeches are dropped here.
  recordings.save(new Set(speeches.keys()));
}

/**
 * Without an argument, the learnt languages come from the pair codes: "es-en" gives "es". Several
 * pairs can give the same one, so the loop below goes through a set.
 */
const languages = process.argv[2] ? [process.argv[2]] : PAIR_CODES.map((code) => code.slice(0, 2));
try {
  for (const learnt of new Set(languages)) await recordAll(learnt);
} finally {
  rmSync(folder, { recursive: true });
}
