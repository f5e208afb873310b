import { writeFileSync } from "node:fs";
import path from "node:path";

/** Generates the sound effects: `npx tsx app/assets/draw/playMelodies.ts`. */

/**
 * The rising notes of both daily-goal sounds. They match the animation of the daily-goal page: the
 * points stop counting at 1.2 seconds, and the bar is full at 2.1.
 */
const COUNTED: Melody = [
  [0, "C5", 0.5],
  [0.12, "D5", 0.5],
  [0.26, "E5", 0.55],
  [0.43, "G5", 0.6],
  [0.64, "A5", 0.65],
  [0.9, "B5", 0.7],
];

const MELODIES: Record<string, Melody> = {
  "correct-answer": [
    [0, "G5", 0.8],
    [0.09, "C6", 1],
  ],
  "wrong-answer": [
    [0, "Eb4", 0.9],
    [0.13, "C4", 0.9],
  ],
  "daily-goal-usual": [...COUNTED, [1.2, "C5", 0.6], [1.2, "E5", 0.6], [1.2, "C6", 1]],
  "daily-goal-completed": [
    ...COUNTED,
    [1.2, "C6", 0.8],
    [1.5, "G5", 0.5],
    [1.7, "A5", 0.6],
    [1.9, "B5", 0.7],
    [2.1, "C5", 0.7],
    [2.1, "G5", 0.7],
    [2.1, "C6", 0.9],
    [2.1, "E6", 1],
  ],
};
const FOLDER = path.join(import.meta.dirname, "../audios");

/** Notes with their start in seconds, name, and volume from 0 to 1. */
type Melody = [start: number, name: string, volume: number][];

const RATE = 22_050;
const RING = 0.9;
const SEMITONES: Record<string, number> = { C: 0, D: 2, Eb: 3, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** Overtones of a struck metal bar: higher ones are quieter and fade sooner. */
const PARTIALS = [
  { ratio: 1, volume: 1, fading: 6 },
  { ratio: 3.93, volume: 0.22, fading: 18 },
  { ratio: 9.5, volume: 0.06, fading: 40 },
];

function frequencyOf(name: string): number {
  const octave = Number(name.slice(-1));
  const semitones = (SEMITONES[name.slice(0, -1)] ?? 0) + 12 * (octave - 4);
  return 261.63 * 2 ** (semitones / 12);
}

function strike(frequency: number, seconds: number): number {
  const attack = Math.min(1, seconds / 0.004);
  const release = Math.min(1, (RING - seconds) / 0.1);
  const tones = PARTIALS.filter(({ ratio }) => frequency * ratio < RATE / 2).map(
    ({ ratio, volume, fading }) =>
      volume * Math.exp(-fading * seconds) * Math.sin(2 * Math.PI * frequency * ratio * seconds),
  );
  return attack * release * tones.reduce((sum, tone) => sum + tone, 0);
}

function play(melody: Melody): Float64Array {
  const end = Math.max(...melody.map(([start]) => start)) + RING;
  const samples = new Float64Array(Math.ceil(end * RATE));
  for (const [start, name, volume] of melody) {
    const first = Math.round(start * RATE);
    for (let index = 0; index < RING * RATE && first + index < samples.length; index++)
      samples[first + index] =
        (samples[first + index] ?? 0) + volume * strike(frequencyOf(name), index / RATE);
  }
  const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  return samples.map((sample) => (0.8 * sample) / loudest);
}

/** Encodes the samples as a mono WAV file with 16 bits. */
function toWav(samples: Float64Array): Buffer {
  const header = Buffer.alloc(44);
  header.write("RIFF");
  header.writeUInt32LE(36 + samples.length * 2, 4);
  header.write("WAVEfmt ", 8);
  header.writeUInt32LE(16, 16);
  header.writeUInt16LE(1, 20);
  header.writeUInt16LE(1, 22);
  header.writeUInt32LE(RATE, 24);
  header.writeUInt32LE(RATE * 2, 28);
  header.writeUInt16LE(2, 32);
  header.writeUInt16LE(16, 34);
  header.write("data", 36);
  header.writeUInt32LE(samples.length * 2, 40);
  return Buffer.concat([
    header,
    Buffer.from(Int16Array.from(samples, (sample) => Math.round(sample * 32_767)).buffer),
  ]);
}

for (const [name, melody] of Object.entries(MELODIES))
  writeFileSync(path.join(FOLDER, `${name}.wav`), toWav(play(melody)));
