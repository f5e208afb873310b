import { spawn } from "node:child_process";
import { availableParallelism } from "node:os";
import { loadPair, PAIR_CODES } from "../content/load";
import type { Speech } from "../content/types";
import { LAME_OPTIONS } from "./sound/mp3";
import { pronunciations } from "./sound/pronounce";
import { Recordings } from "./sound/Recordings";
import { speakerOf } from "./sound/voices";

/**
 * Records what is not recorded yet: `npx tsx standin/media/speak.mts [language]`. Needs espeak-ng,
 * flite, sox and lame.
 */
const RAW = ["-t", "raw", "-r", "24000", "-e", "signed", "-b", "16", "-c", "1", "-L", "-"];
const TRIM = [
  "gain",
  "-6",
  "silence",
  "1",
  "0.01",
  "0.1%",
  "reverse",
  "silence",
  "1",
  "0.01",
  "0.1%",
  "reverse",
];
/** Small loudspeakers carry no bass, and all voices should be equally loud. */
const POLISH = ["highpass", "90", "norm", "-2", "pad", "0.03", "0.06"];

function run([command = "", ...options]: string[], input?: Uint8Array): Promise<Buffer> {
  return new Promise((resolve, reject) => {
    const process = spawn(command, options, { stdio: ["pipe", "pipe", "pipe"] });
    const output: Buffer[] = [];
    const complaints: Buffer[] = [];
    process.stdout.on("data", (part) => output.push(part));
    process.stderr.on("data", (part) => complaints.push(part));
    process.on("error", reject);
    process.on("close", (code) => {
      if (code === 0) resolve(Buffer.concat(output));
      else reject(new Error(`${command} ${options.join(" ")}: ${Buffer.concat(complaints)}`));
    });
    process.stdin.end(input);
  });
}

async function speak(learnt: string, { voice }: Speech, text: string): Promise<Uint8Array> {
  const { command, effects } = speakerOf(learnt, voice);
  const spoken = await run([...command, text]);
  if (!spoken.length) throw new Error(`${command[0]} has no word for "${text}"`);
  const wave = ["-t", "wav", "--ignore-length", "-"];
  const sound = await run(["sox", ...wave, ...RAW, ...TRIM, ...effects, ...POLISH], spoken);
  return run(["lame", ...LAME_OPTIONS], sound);
}

async function recordAll(learnt: string): Promise<void> {
  const recordings = Recordings.read(learnt);
  const speeches = new Map<number, Speech>();
  const said = new Map<number, string>();
  for (const pair of PAIR_CODES.filter((code) => code.startsWith(learnt)).map(loadPair)) {
    for (const speech of pair.speeches) speeches.set(speech.id, speech);
    for (const [id, text] of pronunciations(pair)) said.set(id, text);
  }
  if (!speeches.size) return;
  const missing = [...speeches.values()].filter(({ id }) => !recordings.get(id));
  const work = async () => {
    for (let next = missing.pop(); next; next = missing.pop()) {
      recordings.set(next.id, await speak(learnt, next, said.get(next.id) ?? next.text));
    }
  };
  console.log(`${learnt}: ${speeches.size} recordings, ${missing.length} to make`);
  await Promise.all(Array.from({ length: availableParallelism() }, work));
  recordings.save(new Set(speeches.keys()));
}

const languages = process.argv[2] ? [process.argv[2]] : PAIR_CODES.map((code) => code.slice(0, 2));
for (const learnt of new Set(languages)) await recordAll(learnt);
