import type { Placed } from "../sound/joinSounds";

/** While a line is heard, its person speaks and the group with the line's number is shown. */
export interface Line extends Placed {
  person: number;
  /** Where the person stands: the camera turns there. */
  x: number;
}

export interface Film {
  duration: number;
  /** The whole film's MP3. */
  sound(): Uint8Array;
  shapes: string;
  lines: Line[];
}

export const hidden = (line: number, ...shapes: string[]) =>
  `<g id="line-${line}" display="none">${shapes.join("")}</g>`;
