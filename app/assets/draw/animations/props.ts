import { PALETTE } from "../palette";
import {
  drift,
  fill,
  type Item,
  type Key,
  line,
  move,
  painted,
  part,
  path,
  rect,
  stroke,
} from "./document";

const { blue, deepBlue, coral, sun, orange, green, purple } = PALETTE;

const STAR = "M0 -11L3.2 -4L11 -3.4L5 1.6L7 9L0 5L-7 9L-5 1.6L-11 -3.4L-3.2 -4Z";
const CONFETTI = [coral, sun, green, purple, blue, orange];

/** Returns the same pseudo-random numbers in every run, so that drawings don't change. */
const scatter = (index: number, salt: number): number => {
  const value = Math.sin(index * 12.9898 + salt * 78.233) * 43758.5453;
  return value - Math.floor(value);
};

const round = (value: number) => Math.round(value * 10) / 10;

const piece = (index: number): Item => {
  const color = CONFETTI[index % CONFETTI.length] ?? coral;
  return index % 3 === 0 ? star(0, 0, 11, color) : painted([rect(-6, -4, 12, 8, 3)], fill(color));
};

export const star = (x: number, y: number, r: number, color: string): Item =>
  part(
    { at: [x, y], scale: [round(r * 9), round(r * 9)] },
    path(STAR, fill(color), stroke(color, 3)),
  );

/** Size of the largest piece of confetti, however it is rotated. */
const PIECE = 16;

/**
 * Returns the share of a movement after which a piece of confetti would touch the edge of the
 * drawing and be cut off.
 */
const shareInside = (start: number, way: number, size: number): number =>
  Math.min(1, (way > 0 ? size - PIECE - start : start - PIECE) / Math.abs(way));

/**
 * Confetti that bursts out of a point, sinks and fades. Given a size, it stays inside the drawing.
 */
export const burst = (
  [x, y]: [number, number],
  reach: number,
  from: number,
  to: number,
  count = 16,
  [width, height] = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY],
): Item[] =>
  Array.from({ length: count }, (_, index) => {
    const angle = ((index + scatter(index, 1) * 0.6) * 2 * Math.PI) / count;
    const far = reach * (0.75 + 0.35 * scatter(index, 2));
    const [right, down] = [far * Math.cos(angle), far * Math.sin(angle) * 0.9];
    const share = Math.min(
      shareInside(x, right * 1.12, width),
      shareInside(y, down, down > 0 ? height - 46 : height),
    );
    // Vary the distance of pieces that are stopped by the edge, so that they don't line up there.
    const held = share < 1 ? share * (0.7 + 0.3 * scatter(index, 7)) : 1;
    const [dx, dy] = [round(right * held), round(down * held)];
    const top = from + 14;
    return part(
      {
        at: move(
          [from, [x, y]],
          [top, [x + dx, y + dy]],
          [to, [round(x + dx * 1.12), y + dy + 46]],
        ),
        turn: move([from, 0], [to, round(360 * (scatter(index, 3) - 0.5)) * 2]),
        opacity: move([from, 0], [from + 3, 100], [to - 10, 100], [to, 0]),
      },
      piece(index),
    );
  });

const FADE = 12;

/**
 * Confetti that falls in an endless loop: each piece fades out at the bottom and reappears at the
 * top, and the last frame matches the first.
 */
export const rain = (width: number, height: number, frames: number, count = 18): Item[] =>
  Array.from({ length: count }, (_, index) => {
    const x = round(30 + ((index + 0.5) * (width - 60)) / count + 16 * (scatter(index, 4) - 0.5));
    const start = FADE + Math.floor(scatter(index, 5) * (frames - 2 * FADE));
    const meet = round(-20 + ((height + 40) * (frames - start)) / frames);
    const sway = round(26 * (scatter(index, 6) - 0.5));
    const fall: Key[] = [
      [0, [x + sway, meet]],
      [start, [x, height + 20], "held"],
      [start + 1, [x, -20]],
      [frames, [x + sway, meet]],
    ];
    return part(
      {
        at: drift(...fall),
        turn: drift([0, 0], [frames, index % 2 ? 360 : -360]),
        opacity: drift([start - FADE, 100], [start, 0], [start + FADE, 100]),
      },
      piece(index),
    );
  });

/** Short lines that flash outwards from a point. */
export const sparks = (
  [x, y]: [number, number],
  inner: number,
  outer: number,
  at: number,
  color: string,
): Item =>
  part(
    {
      at: [x, y],
      scale: move([at, [55, 55]], [at + 8, [100, 100]], [at + 16, [112, 112]]),
      opacity: move([at, 0], [at + 3, 100], [at + 9, 100], [at + 16, 0]),
    },
    ...Array.from({ length: 8 }, (_, index) => {
      const angle = (index * Math.PI) / 4 + Math.PI / 8;
      const point = (r: number) => `${round(r * Math.cos(angle))} ${round(r * Math.sin(angle))}`;
      return line(`M${point(inner)}L${point(outer)}`, color, 8);
    }),
  );

export const note = (color: string): Item =>
  part(
    {},
    line("M7 -1V-32Q10 -24 19 -20", color, 4.5),
    path("M-9 0A9 9 0 1 1 9 0A9 9 0 1 1 -9 0Z", fill(color)),
  );

export const heart = (color: string): Item =>
  path(
    "M0 16C-26 -2 -18 -18 -8 -17C-3 -16 0 -12 0 -9C0 -12 3 -16 8 -17C18 -18 26 -2 0 16Z",
    fill(color),
  );

export const shadow = (x: number, y: number, width: number): Item =>
  path(
    `M${x - width / 2} ${y}Q${x} ${y - 13} ${x + width / 2} ${y}Q${x} ${y + 13} ${x - width / 2} ${y}Z`,
    fill("#5b7ba8", 28),
  );

export const arm = (d: string): Item => line(d, deepBlue, 9);
