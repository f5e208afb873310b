/*
 * Keeps the recordings of one language in memory as MP3 frames by id, and on the disk as one pack
 * plus a list of durations. Reading cuts the pack from front to back by those durations, so the
 * two files only make sense together, and `save` writes both from the same sorted list. Changes
 * made with `set` reach the disk only through `save`. `recordingsOf` reads a language once and
 * then hands out the same instance.
 */
import { existsSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import path from "node:path";
import { readDurations } from "../../content/timing";
import { FRAME_BYTES, FRAME_SECONDS } from "./mp3";

const PACKS = path.join(import.meta.dirname, "recordings");
const CONTENT = path.join(import.meta.dirname, "../../content");

/**
 * The recordings of a language. They are all in one file, in the order of
 * `durations.generated.json`, because thousands of small files would be slow to check out.
 */
export class Recordings {
  private constructor(
    private readonly learnt: string,
    private readonly frames: Map<number, Uint8Array>,
  ) {}

  static read(learnt: string): Recordings {
    const file = path.join(PACKS, `${learnt}.mp3`);
    const frames = new Map<number, Uint8Array>();
    // Without a pack the language starts empty, so that the first `save` can create it.
    if (!existsSync(file)) return new Recordings(learnt, frames);
    const pack = readFileSync(file);
    let place = 0;
    for (const [id, seconds] of Object.entries(readDurations(learnt))) {
      // Rounding gives whole frames despite floating-point error: 1.2 s is 50 frames, so 4800
      // bytes. One wrong duration would shift all recordings after it.
      const end = place + Math.round(seconds / FRAME_SECONDS) * FRAME_BYTES;
      frames.set(Number(id), pack.subarray(place, end));
      place = end;
    }
    return new Recordings(learnt, frames);
  }

  get(id: number): Uint8Array | undefined {
    return this.frames.get(id);
  }

  seconds(id: number): number {
    return ((this.frames.get(id)?.length ?? 0) / FRAME_BYTES) * FRAME_SECONDS;
  }

  set(id: number, frames: Uint8Array): void {
    this.frames.set(id, frames);
  }

  /** Writes the recordings to the disk, without those that are no longer wanted. */
  save(wanted: Set<number>): void {
    // Sorting by id matches `read`, because JavaScript lists integer keys in ascending order.
    const kept = [...this.frames].filter(([id]) => wanted.has(id)).sort(([a], [b]) => a - b);
    const durations = kept.map(([id]) => [id, Number(this.seconds(id).toFixed(3))]);
    mkdirSync(PACKS, { recursive: true });
    writeFileSync(
      path.join(PACKS, `${this.learnt}.mp3`),
      Buffer.concat(kept.map(([, frames]) => frames)),
    );
    writeFileSync(
      path.join(CONTENT, this.learnt, "durations.generated.json"),
      `${JSON.stringify(Object.fromEntries(durations), null, 2)}\n`,
    );
  }
}

const read = new Map<string, Recordings>();

export function recordingsOf(learnt: string): Recordings {
  const recordings = read.get(learnt) ?? Recordings.read(learnt);
  read.set(learnt, recordings);
  return recordings;
}
