/*
 * Builds the night and rain overlays once, on loading, and picks at most one for a scene; indoor
 * scenes get an empty string.
 */
import { box, line } from "../../../app/assets/draw/shapes";
import type { Scene } from "../../content/types";
import { COLORS } from "./colors";
import { HEIGHT, prop, WIDTH } from "./scenes";

const OUTSIDE: Scene[] = ["street", "park", "beach", "countryside", "market"];

const stars = [80, 250, 330, 470, 690, 760].map((x, i) => prop("star", x, 36 + (i % 3) * 34, 0.13));
const night =
  box(0, 0, WIDTH, HEIGHT, 0, COLORS.night, 'opacity=".62"') +
  prop("moon", 400, 76, 0.9) +
  stars.join("");

const drops = Array.from({ length: 60 }, (_, i) => {
  // Large steps with a remainder scatter the drops but give the same picture on each run: drop 5
  // has y 445 % 380 = 65.
  const [x, y] = [(i * 137) % WIDTH, (i * 89) % 380];
  return `M${x} ${y}l-8 26`;
});
const rain =
  box(0, 0, WIDTH, HEIGHT, 0, "#5d7796", 'opacity=".45"') +
  line(drops.join(""), COLORS.sky, 4, 'opacity=".8"');

/** Night or rain, to be drawn over an outdoor scene if the text mentions them. */
export function weatherOf(scene: Scene, text: string): string {
  if (!OUTSIDE.includes(scene)) return "";
  if (/\b(mid|to)?night\b/i.test(text)) return night;
  return /\b(rain|storm|umbrella)/i.test(text) ? rain : "";
}
