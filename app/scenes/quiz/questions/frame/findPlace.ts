import type { ScreenFrame } from "@/core/routes/RouteParams";

/** The places to try in each direction, from one edge to the other. */
const PLACES = Array.from({ length: 25 }, (_, index) => index / 24);

/**
 * Returns a place for a circle, so that it covers as little as possible of the obstacles. The closer
 * it is to the middle of the area's lower edge, the better.
 */
export function findPlace(
  area: ScreenFrame,
  size: number,
  obstacles: readonly (ScreenFrame & { weight: number })[],
) {
  const [width, height] = [area.width - size, area.height - size];
  let best = { left: 0, top: 0, cost: Number.POSITIVE_INFINITY };
  for (const left of PLACES.map((place) => place * width)) {
    for (const top of PLACES.map((place) => place * height)) {
      const [x, y] = [area.x + left + size / 2, area.y + top + size / 2];
      let cost = Math.hypot(left - width / 2, top - height);
      for (const { weight, ...box } of obstacles) {
        const toX = Math.max(box.x - x, 0, x - box.x - box.width);
        const toY = Math.max(box.y - y, 0, y - box.y - box.height);
        cost += Math.max(size / 2 - Math.hypot(toX, toY), 0) * weight;
      }
      if (cost < best.cost) best = { left, top, cost };
    }
  }
  return best;
}
