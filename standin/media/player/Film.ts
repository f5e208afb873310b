import type { Placed } from "../sound/joinSounds";

/** A spoken line. While it is heard, its person moves, and its shapes from `hidden` are shown. */
export interface Line extends Placed {
  person: number;
  /** The person's position. The camera zooms in on it. */
  x: number;
}

export interface Film {
  duration: number;
  /** The soundtrack of the whole film, as an MP3 file. */
  sound(): Uint8Array;
  shapes: string;
  lines: Line[];
}

export const hidden = (line: number, ...shapes: string[]) =>
  `<g id="line-${line}" display="none">${shapes.join("")}</g>`;
