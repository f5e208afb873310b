import type { ScreenFrame } from "@/core/routes/RouteParams";

/** The sizes to try, compared to the usual one. */
const SCALES = [1, 0.85, 0.7];
/** How many places to try in each direction. */
const PLACES = Array.from({ length: 25 }, (_, index) => index / 24);

const between = (least: number, value: number, most: number) =>
  Math.min(Math.max(value, least), most);

/**
 * Returns a place and a size for a circle, so that it covers as little as possible of the obstacles.
 * The closer it is to the middle of the area's lower edge, the better, and it only gets smaller if
 * there isn't enough room.
 */
export function findPlace(
  area: ScreenFrame,
  usualSize: number,
  obstacles: readonly (ScreenFrame & { weight: number })[],
) {
  let best = { left: 0, top: 0, size: usualSize, cost: Number.POSITIVE_INFINITY };
  for (const scale of SCALES) {
    const size = usualSize * scale;
    const [width, height] = [area.width - size, area.height - size];
    for (const x of PLACES) {
      for (const y of PLACES) {
        const [left, top] = [x * width, y * height];
        let cost = Math.hypot(left - width / 2, top - height) + (usualSize - size) * 4;
        const [centerX, centerY] = [area.x + left + size / 2, area.y + top + size / 2];
        for (const { weight, ...box } of obstacles) {
          const toX = centerX - between(box.x, centerX, box.x + box.width);
          const toY = centerY - between(box.y, centerY, box.y + box.height);
          cost += Math.max(size / 2 - Math.hypot(toX, toY), 0) * weight;
        }
        if (cost < best.cost) best = { left, top, size, cost };
      }
    }
  }
  return best;
}
