import { type Outline, outlinesOf } from "./outline";

/**
 * Functions that create the parts of an animation document. Frames count from 0. A value that
 * changes over time is a list of [frame, value] pairs, with easing between them.
 */

export type Value = number | number[];
/** A "held" value doesn't change gradually, but jumps at the next key. */
export type Key = [frame: number, value: Value, held?: "held"];
export type Moving = { keys: Key[]; ease: Ease };
type Ease = "soft" | "even" | "spring";
export type Animated = Value | Moving;

/** Control points of each easing curve: after one key, and before the next. */
const EASES: Record<Ease, [[number, number], [number, number]]> = {
  soft: [
    [0.4, 0],
    [0.6, 1],
  ],
  even: [
    [0.33, 0.33],
    [0.67, 0.67],
  ],
  // Overshoots a little, then settles.
  spring: [
    [0.3, 0],
    [0.4, 1.5],
  ],
};

export const move = (...keys: Key[]): Moving => ({ keys, ease: "soft" });
export const drift = (...keys: Key[]): Moving => ({ keys, ease: "even" });
export const spring = (...keys: Key[]): Moving => ({ keys, ease: "spring" });

const isMoving = (value: Animated): value is Moving =>
  typeof value === "object" && !Array.isArray(value);
const list = (value: Value) => (Array.isArray(value) ? value : [value]);

export const property = (value: Animated) => {
  if (!isMoving(value)) return { a: 0, k: value };
  const [[leaveX, leaveY], [arriveX, arriveY]] = EASES[value.ease];
  const last = value.keys.length - 1;
  const k = value.keys.map(([t, key, held], index) =>
    index === last || held
      ? { t, s: list(key), ...(held && { h: 1 }) }
      : {
          t,
          s: list(key),
          o: { x: [leaveX], y: [leaveY] },
          i: { x: [arriveX], y: [arriveY] },
        },
  );
  return { a: 1, k };
};

interface Placement {
  at?: Animated;
  anchor?: Value;
  scale?: Animated;
  turn?: Animated;
  opacity?: Animated;
}

const transform = ({
  at = [0, 0],
  anchor = [0, 0],
  scale = [100, 100],
  turn = 0,
  opacity = 100,
}: Placement) => ({
  p: property(at),
  a: property(anchor),
  s: property(scale),
  r: property(turn),
  o: property(opacity),
});

export type Item = { ty: string; nm?: string } & Record<string, unknown>;

const color = (hex: string) => ({
  a: 0,
  k: [1, 3, 5].map((from) => Number.parseInt(hex.slice(from, from + 2), 16) / 255).concat(1),
});

export const fill = (hex: string, opacity: Animated = 100): Item => ({
  ty: "fl",
  c: color(hex),
  o: property(opacity),
  r: 1,
});

export const stroke = (hex: string, width: number, opacity: Animated = 100): Item => ({
  ty: "st",
  c: color(hex),
  o: property(opacity),
  w: property(width),
  lc: 2,
  lj: 2,
});

/** Draws only part of each line, from `start` to `end` percent. */
export const trim = (start: Animated, end: Animated): Item => ({
  ty: "tm",
  s: property(start),
  e: property(end),
  o: property(0),
  m: 1,
});

const curve = (outline: Outline): Item => ({ ty: "sh", ks: { a: 0, k: outline } });

export const oval = (x: number, y: number, width: number, height = width): Item => ({
  ty: "el",
  p: property([x, y]),
  s: property([width, height]),
});

export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
): Item => ({
  ty: "rc",
  p: property([x + width / 2, y + height / 2]),
  s: property([width, height]),
  r: property(radius),
});

/** Groups items, given from back to front. Documents list them the other way round. */
export const part = (placement: Placement, ...items: Item[]): Item => ({
  ty: "gr",
  it: [...items.reverse(), { ty: "tr", ...transform(placement), sk: property(0), sa: property(0) }],
});

/** A shape with its fill and stroke, which must follow the geometry in documents. */
export const painted = (geometry: Item[], ...paint: Item[]): Item => ({
  ty: "gr",
  it: [...geometry, ...paint, { ty: "tr", ...transform({}), sk: property(0), sa: property(0) }],
});

export const path = (d: string, ...paint: Item[]): Item =>
  painted(outlinesOf(d).map(curve), ...paint);
export const line = (d: string, hex: string, width: number): Item => path(d, stroke(hex, width));
export const disc = (x: number, y: number, r: number, hex: string): Item =>
  painted([oval(x, y, 2 * r)], fill(hex));

export interface Layer extends Placement {
  name: string;
  items: Item[];
  /** The layer is visible from frame `from` until just before frame `to`; by default, always. */
  from?: number;
  to?: number;
}

interface Sheet {
  name: string;
  size: [number, number];
  rate: number;
  frames: number;
  layers: Layer[];
}

export const layerTransform = (placement: Placement) => {
  const { p, a, s, r, o } = transform(placement);
  return { o, r, p, a, s };
};

/** Creates a complete document. The layers are given from back to front. */
export const documentOf = ({ name, size: [w, h], rate, frames, layers }: Sheet) => ({
  v: "5.5.7",
  fr: rate,
  ip: 0,
  op: frames,
  w,
  h,
  nm: name,
  ddd: 0,
  assets: [],
  layers: layers
    .map(({ name: nm, items, from = 0, to = frames, ...placement }, index) => ({
      ddd: 0,
      ind: layers.length - index,
      ty: 4,
      nm,
      sr: 1,
      ks: layerTransform(placement),
      ao: 0,
      shapes: [...items].reverse(),
      ip: from,
      op: to,
      st: 0,
      bm: 0,
    }))
    .reverse(),
  markers: [],
});
