/*
 * Plays a single reaction of 72 frames built around the moment the thumb arrives. The hand starts
 * at y 560, below the 400 high drawing, and reaches its place at frame 24. Confetti and sparks
 * start at 22 and Qo leans back until 24, so these times depend on the thumb's. Afterwards the
 * hand wobbles and Qo returns to the starting pose.
 */
import { PALETTE } from "../palette";
import { documentOf, fill, line, move, painted, path, rect, spring, stroke } from "./document";
import { hero } from "./hero";
import { burst, shadow, sparks } from "./props";

const { sun, orange, deepBlue } = PALETTE;

/**
 * Drawn around the origin. The layer's anchor, [0, 60], is near the lower edge of the fist at y
 * 64, so the hand tilts from there.
 */
const thumbUp = [
  painted([rect(-62, -14, 26, 76, 9)], fill(deepBlue)),
  path("M-26 -4L2 -56C6 -74 30 -70 28 -50L20 -14Z", fill(sun), stroke(sun, 10)),
  painted([rect(-32, -16, 86, 80, 22)], fill(sun)),
  line("M26 8H48M26 26H46M26 44H42", orange, 6),
];

/** Qo gives a thumbs-up. */
export const quizLike = documentOf({
  name: "Like",
  size: [400, 400],
  rate: 30,
  frames: 72,
  layers: [
    { name: "Shadow", items: [shadow(176, 348, 200)] },
    { name: "Confetti", items: burst([276, 196], 150, 22, 70, 14, [400, 400]) },
    { name: "Sparks", items: [sparks([292, 236], 92, 118, 22, orange)] },
    {
      name: "Qo",
      anchor: [0, 52],
      at: [168, 342],
      scale: move(
        [0, [210, 210]],
        [14, [216, 202]],
        [24, [206, 216]],
        [32, [210, 210]],
        [46, [214, 205]],
        [54, [210, 210]],
      ),
      turn: move([14, 0], [24, -5], [46, -5], [60, 0]),
      items: hero({
        look: move([8, [0, 0]], [16, [4, 2]], [52, [4, 2]], [62, [0, 0]]),
        blinks: [36, 42],
      }),
    },
    {
      name: "Thumb",
      anchor: [0, 60],
      at: spring([10, [300, 560]], [24, [292, 318]]),
      scale: [112, 112],
      turn: move([10, 50], [22, -12], [29, 8], [35, 0], [46, -8], [52, 6], [58, 0]),
      items: thumbUp,
    },
  ],
});
