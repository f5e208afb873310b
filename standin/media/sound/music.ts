// Generates guitar music for the items that are songs, sample by sample.

/** Samples per second. */
const RATE = 24000;

interface Song {
  /** Quarter notes per minute. */
  tempo: number;
  /** One chord per 4/4 bar: a note for each string, lowest first, in half tones from A4. */
  bars: number[][];
  /** The string that is plucked on each eighth note; undefined is a rest. */
  picking: (number | undefined)[];
}

const C = [-21, -9, -5, 0, 3];
const F = [-16, -9, -4, 0, 3];
const G = [-14, -7, -2, 2, 5];
const A_MINOR = [-24, -12, -5, 0, 3];
const D_MINOR = [-19, -7, 0, 5, 8];
const E_SEVEN = [-17, -10, -5, -1, 2];

const SONGS = {
  merry: { tempo: 116, bars: [C, F, G, C, A_MINOR, F, G, C], picking: [0, 3, 2, 4, 1, 3, 2, 4] },
  bolero: {
    tempo: 88,
    bars: [A_MINOR, D_MINOR, E_SEVEN, A_MINOR, F, D_MINOR, E_SEVEN, A_MINOR],
    picking: [0, undefined, 2, 3, 1, 4, 3, 2],
  },
} satisfies Record<string, Song>;
export type SongName = keyof typeof SONGS;

/**
 * A plucked string: a burst of noise that repeats once per period of the tone, and gets smoother
 * each time.
 */
function pluck(into: Float32Array, start: number, halfTones: number, loudness: number): void {
  const period = RATE / (440 * 2 ** (halfTones / 12)) + 0.5;
  const loop = new Float32Array(Math.floor(period - 0.1));
  const between = (1 - (period - loop.length)) / (1 + (period - loop.length));
  let seed = 1 + start;
  for (let i = 0; i < loop.length; i++) {
    seed = (seed * 16807) % 2147483647;
    loop[i] = (seed / 1073741823 - 1) * loudness;
  }
  const end = Math.min(into.length, start + 2 * RATE);
  let [before, late] = [0, 0];
  for (let at = start, i = 0; at < end; at++, i = (i + 1) % loop.length) {
    const tone = loop[i] ?? 0;
    into[at] = (into[at] ?? 0) + tone;
    const soft = 0.497 * (tone + (loop[(i + 1) % loop.length] ?? 0));
    late = between * (soft - late) + before;
    before = soft;
    loop[i] = late;
  }
}

/** Adds guitar music to the voice. The music is as long as the voice, and fades out at the end. */
export function accompany(voice: Int16Array, name: SongName): Int16Array {
  const { tempo, bars, picking }: Song = SONGS[name];
  const strings = new Float32Array(voice.length);
  const eighth = (RATE * 30) / tempo;
  for (let count = 0; count * eighth < voice.length; count++) {
    const chord = bars[Math.floor(count / picking.length) % bars.length] ?? [];
    const string = picking[count % picking.length];
    const tone = string === undefined ? undefined : chord[string];
    if (tone !== undefined) pluck(strings, Math.round(count * eighth), tone, string ? 5600 : 9000);
  }
  const fade = 2 * RATE;
  return voice.map((sample, i) => {
    const left = Math.min(1, (voice.length - i) / fade);
    return Math.max(-32768, Math.min(32767, sample * 0.85 + (strings[i] ?? 0) * left));
  });
}
