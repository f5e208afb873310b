/** Converts an SVG path (absolute commands only) to the curves of an animation document. */

type Point = [number, number];

/**
 * The three lists run in parallel: whatever adds or removes a vertex must change all of them.
 */
export interface Outline {
  /** Whether the curve is closed. */
  c: boolean;
  /**
   * Vertices (`v`), and the control points before (`i`) and after (`o`) each, relative to the
   * vertex.
   */
  v: Point[];
  i: Point[];
  o: Point[];
}

/**
 * How many numbers each command takes. Longer lists repeat the command: "L1 2 3 4" draws two
 * lines.
 */
const LENGTHS: Record<string, number> = { M: 2, L: 2, H: 1, V: 1, C: 6, Q: 4, A: 7, Z: 0 };

const minus = ([ax, ay]: Point, [bx, by]: Point): Point => [ax - bx, ay - by];

class Pen {
  readonly outlines: Outline[] = [];
  at: Point = [0, 0];

  /**
   * Drawing before the first `M` throws, because there is no outline to extend.
   */
  private get current(): Outline {
    const outline = this.outlines.at(-1);
    if (!outline) throw new Error("A path begins with M");
    return outline;
  }

  move(to: Point): void {
    this.outlines.push({ c: false, v: [to], i: [[0, 0]], o: [[0, 0]] });
    this.at = to;
  }

  /**
   * Adds a cubic curve. Its first control point belongs to the previous vertex, so it replaces the
   * zero offset stored there.
   */
  curve(first: Point, second: Point, to: Point): void {
    const { v, i, o } = this.current;
    o[o.length - 1] = minus(first, this.at);
    v.push(to);
    i.push(minus(second, to));
    o.push([0, 0]);
    this.at = to;
  }

  /**
   * Control points on the end points give zero offsets, and so a straight line.
   */
  line(to: Point): void {
    this.curve(this.at, to, to);
  }

  /**
   * The cubic's control points lie two thirds of the way from each end to [x, y]. From [-10, 13]
   * by [0, 22] to [10, 13], they are about [-3.3, 19] and [3.3, 19].
   */
  quadratic([x, y]: Point, to: Point): void {
    const towards = ([px, py]: Point): Point => [px + (2 / 3) * (x - px), py + (2 / 3) * (y - py)];
    this.curve(towards(this.at), towards(to), to);
  }

  /** Supports circular arcs only, not ellipses. */
  arc(radius: number, isLarge: boolean, isClockwise: boolean, to: Point): void {
    const [x0, y0] = this.at;
    const [dx, dy] = minus(to, this.at);
    const half = Math.hypot(dx, dy) / 2;
    // A radius too small to reach both points grows to half their distance, which also keeps the
    // root below from being negative.
    const r = Math.max(radius, half);
    const side = (isLarge === isClockwise ? -1 : 1) * (Math.sqrt(r * r - half * half) / (2 * half));
    const [cx, cy] = [x0 + dx / 2 - side * dy, y0 + dy / 2 + side * dx];
    const start = Math.atan2(y0 - cy, x0 - cx);
    let sweep = Math.atan2(to[1] - cy, to[0] - cx) - start;
    // `y` points down, so clockwise means growing angles. A full turn corrects a difference that
    // goes the wrong way round.
    if (isClockwise && sweep < 0) sweep += 2 * Math.PI;
    if (!isClockwise && sweep > 0) sweep -= 2 * Math.PI;

    // Each curve covers a quarter turn at most. The tolerance keeps rounding errors from adding a
    // piece: a half circle takes 2, not 3.
    const pieces = Math.ceil(Math.abs(sweep) / (Math.PI / 2) - 1e-6);
    const step = sweep / pieces;
    const handle = (4 / 3) * Math.tan(step / 4) * r;
    const on = (angle: number): Point => [cx + r * Math.cos(angle), cy + r * Math.sin(angle)];
    for (let piece = 1; piece <= pieces; piece++) {
      const [a, b] = [start + (piece - 1) * step, start + piece * step];
      const [ax, ay] = on(a);
      // Ends exactly on the given point, so that rounding errors don't move the next command.
      const [bx, by] = piece === pieces ? to : on(b);
      this.curve(
        [ax - handle * Math.sin(a), ay + handle * Math.cos(a)],
        [bx + handle * Math.sin(b), by - handle * Math.cos(b)],
        [bx, by],
      );
    }
  }

  close(): void {
    const { v, i, o } = this.current;
    const [first, last] = [v[0], v.at(-1)];
    // If the path already ends where it began, merge both vertices into one.
    if (first && last && v.length > 1 && Math.hypot(...minus(first, last)) < 0.01) {
      // The last vertex holds the control point of the closing curve, which the first must take
      // over before the last is removed.
      i[0] = i.at(-1) ?? [0, 0];
      for (const list of [v, i, o]) list.pop();
    }
    this.current.c = true;
    if (first) this.at = first;
  }
}

export function outlinesOf(path: string): Outline[] {
  const pen = new Pen();
  for (const [, letter = "", rest = ""] of path.matchAll(/([MLHVCQAZ])([^MLHVCQAZ]*)/g)) {
    const numbers = (rest.match(/-?(\d+\.?\d*|\.\d+)/g) ?? []).map(Number);
    const length = LENGTHS[letter] ?? 0;
    // The first pass also runs without numbers, as `Z` has none, and the step of at least 1 then
    // ends the loop.
    for (let from = 0; from === 0 || from < numbers.length; from += length || 1) {
      const [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0, g = 0] = numbers.slice(from, from + length);
      // Further pairs after an `M` are lines.
      if (letter === "M" && from === 0) pen.move([a, b]);
      else if (letter === "L" || letter === "M") pen.line([a, b]);
      else if (letter === "H") pen.line([a, pen.at[1]]);
      else if (letter === "V") pen.line([pen.at[0], a]);
      else if (letter === "C") pen.curve([a, b], [c, d], [e, f]);
      else if (letter === "Q") pen.quadratic([a, b], [c, d]);
      else if (letter === "A") pen.arc(a, d === 1, e === 1, [f, g]);
      else pen.close();
    }
  }
  return pen.outlines;
}
