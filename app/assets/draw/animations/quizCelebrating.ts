/*
 * Builds a 90-frame loop in which Qo lifts a cup twice while confetti falls. The cup and Qo share
 * the key frames 0, 15, 30, 45, 60, 75 and 90: as the cup rises from y 122 to 92, Qo stretches
 * from 186 by 176 to 176 by 190, so the timings have to change together. First and last keys are
 * equal, which hides the restart.
 */
import { PALETTE } from "../palette";
import { documentOf, fill, line, move, painted, part, path, rect } from "./document";
import { hero } from "./hero";
import { arm, rain, shadow, star } from "./props";

const { sun, orange, deepBlue, white } = PALETTE;
/**
 * Also given to rain, which closes its cycle at this frame. The keys below that end at 90 are
 * written by hand and don't follow a change here.
 */
const FRAMES = 90;

/**
 * Drawn around the origin, so that the layer can move and tilt it.
 */
const cup = [
  line("M-46 -62C-84 -66 -82 -14 -36 -12M46 -62C84 -66 82 -14 36 -12", orange, 12),
  line("M0 20V48", orange, 18),
  path("M-50 -78H50C52 -20 34 26 0 26C-34 26 -52 -20 -50 -78Z", fill(sun)),
  part({ opacity: 60 }, line("M-34 -62C-34 -34 -30 -18 -20 -4", white, 8)),
  star(2, -34, 20, orange),
  painted([rect(-42, 46, 84, 26, 8)], fill(deepBlue)),
];

/** Qo keeps lifting a cup under falling confetti. */
export const quizCelebrating = documentOf({
  name: "Celebrating",
  size: [400, 400],
  rate: 30,
  frames: FRAMES,
  layers: [
    { name: "Confetti", items: rain(400, 400, FRAMES, 20) },
    { name: "Shadow", items: [shadow(200, 378, 210)] },
    {
      name: "Cup",
      at: move(
        [0, [200, 122]],
        [15, [200, 92]],
        [30, [200, 122]],
        [45, [200, 122]],
        [60, [200, 92]],
        [75, [200, 122]],
        [90, [200, 122]],
      ),
      turn: move([0, 0], [15, -5], [30, 0], [45, 0], [60, 5], [75, 0], [90, 0]),
      items: cup,
    },
    {
      name: "Qo",
      anchor: [0, 52],
      at: [200, 374],
      scale: move(
        [0, [186, 176]],
        [15, [176, 190]],
        [30, [186, 176]],
        [45, [186, 176]],
        [60, [176, 190]],
        [75, [186, 176]],
        [90, [186, 176]],
      ),
      items: hero({
        look: [0, -4],
        blinks: [34, 80],
        behind: [arm("M-40 -2Q-58 -30 -27 -58"), arm("M40 -2Q58 -30 27 -58")],
      }),
    },
  ],
});
