import type { Placed } from "../sound/joinSounds";

/**
 * A spoken line. While it is heard, the person moves, and the shapes that `hidden` has created for
 * this line are visible.
 */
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
