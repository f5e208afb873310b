import { PALETTE } from "./palette";

/** SVG shapes that several pictures use. Lines have round ends and corners. */

export interface Picture {
  /** Width of the PNG file in pixels. Its height results from the aspect ratio of `box`. */
  width: number;
  /** Left, top, width and height of the drawing. */
  box: [number, number, number, number];
  drawing: string;
}

export const group = (transform: string, ...children: string[]): string =>
  `<g transform="${transform}">${children.join("")}</g>`;

export const at = (x: number, y: number, ...children: string[]): string =>
  group(`translate(${x} ${y})`, ...children);

export const shape = (d: string, fill: string, more = ""): string =>
  `<path d="${d}" fill="${fill}" ${more}/>`;

export const line = (d: string, stroke: string, width: number, more = ""): string =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

export const disc = (x: number, y: number, r: number, fill: string, more = ""): string =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`;

export const oval = (x: number, y: number, rx: number, ry: number, fill: string): string =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;

export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  fill: string,
  more = "",
): string =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" ${more}/>`;

export const play = (x: number, y: number, size: number, fill: string): string =>
  at(
    x,
    y,
    `<path d="M${-0.38 * size} ${-0.5 * size}L${0.5 * size} 0L${-0.38 * size} ${0.5 * size}Z" fill="${fill}" stroke="${fill}" stroke-width="${0.24 * size}" stroke-linejoin="round"/>`,
  );

export const star = (x: number, y: number, r: number, fill: string, turn = 0): string => {
  const corners = Array.from({ length: 10 }, (_, i) => {
    const angle = (i * Math.PI) / 5 - Math.PI / 2 + turn;
    const radius = i % 2 === 0 ? r : r * 0.5;
    return `${(x + radius * Math.cos(angle)).toFixed(2)} ${(y + radius * Math.sin(angle)).toFixed(2)}`;
  });
  return `<path d="M${corners.join("L")}Z" fill="${fill}" stroke="${fill}" stroke-width="${r * 0.22}" stroke-linejoin="round"/>`;
};

export const check = (x: number, y: number, size: number, stroke: string, width: number): string =>
  at(
    x,
    y,
    line(
      `M${-size * 0.5} 0L${-size * 0.12} ${size * 0.38}L${size * 0.5} ${-size * 0.36}`,
      stroke,
      width,
    ),
  );

/** A musical note with its head at the given point. */
export const note = (x: number, y: number, size: number, fill: string): string =>
  at(
    x,
    y,
    group(
      `scale(${size / 30})`,
      oval(0, 0, 9, 7, fill),
      line("M7 -1V-32Q10 -24 19 -20", fill, 4.5),
    ),
  );

/** The outline of a speech bubble in the shape of a Q: a circle with a tail at the bottom right. */
export const BUBBLE =
  "M49.2 9C47.2 22 51 38 57.5 47.5C60.5 52 57.5 56 52.5 55C41 52.5 33 47.5 21 45.4A50 50 0 1 1 49.2 9Z";

export type Mood = "happy" | "calm" | "sad" | "amazed";

interface Face {
  mood?: Mood;
  /** Direction of the pupils, horizontally and vertically, from -1 to 1. */
  look?: [number, number];
  ink?: string;
  white?: string;
}

const MOUTHS: Record<Mood, (ink: string) => string> = {
  happy: (ink) =>
    shape(
      "M-13 11H13A13 14 0 0 1 -13 11Z",
      ink,
      `stroke="${ink}" stroke-width="3" stroke-linejoin="round"`,
    ) + oval(0, 20.5, 6, 3.5, PALETTE.coral),
  calm: (ink) => line("M-10 13Q0 22 10 13", ink, 4.5),
  sad: (ink) => line("M-10 20Q0 11 10 20", ink, 4.5),
  amazed: (ink) => oval(0, 17, 5.5, 7, ink),
};

export const face = ({
  mood = "calm",
  look = [0, 0],
  ink = PALETTE.night,
  white = PALETTE.white,
}: Face = {}): string => {
  const eye = (x: number) =>
    oval(x, -8, 9.5, 11.5, white) + disc(x + 3.5 * look[0], -7 + 4.5 * look[1], 5.5, ink);
  return eye(-16) + eye(16) + MOUTHS[mood](ink);
};

interface Hero extends Face {
  x: number;
  y: number;
  /** Radius of the body. */
  r: number;
  turn?: number;
  color?: string;
  /** Shapes behind the body, drawn for a body with a radius of 50. */
  behind?: string;
  /** Shapes in front of the body, drawn for the same radius. */
  wears?: string;
}

/** Draws Qo, the mascot: a speech bubble with a face. */
export const hero = ({
  x,
  y,
  r,
  turn = 0,
  color = PALETTE.blue,
  behind = "",
  wears = "",
  ...look
}: Hero) =>
  group(
    `translate(${x} ${y}) rotate(${turn}) scale(${r / 50})`,
    behind,
    shape(BUBBLE, color),
    line("M-38 -14A41 41 0 0 1 -17 -36", PALETTE.white, 5, 'opacity=".45"'),
    face(look),
    wears,
  );

export const arm = (d: string, color: string = PALETTE.deepBlue): string => line(d, color, 9);
