/*
 * Runs a loop of 100 frames in which a box opens, Qo jumps out, waves from side to side and
 * disappears again. The order of the keys keeps the parts from colliding: the box is squashed at
 * frame 7, the lid leaves from there, and Qo follows at 8. On the way back Qo is down at 92, while
 * the lid is still 26 units above its place, which it reaches at 97. The box is anchored at y 280,
 * its lower edge, so that it stays on the ground when squashed.
 */
import { PALETTE } from "../palette";
import { documentOf, fill, line, move, painted, path, rect } from "./document";
import { hero } from "./hero";
import { arm, burst, shadow } from "./props";

const { coral, sun, orange } = PALETTE;
/**
 * The last keys are at 99 and equal the first pose. The confetti is over at 76, before Qo starts
 * to sink at 78.
 */
const FRAMES = 100;

/** Qo, the mascot, jumps out of a present and slips back into it. */
export const signupCelebrating = documentOf({
  name: "Present",
  size: [400, 300],
  rate: 30,
  frames: FRAMES,
  layers: [
    { name: "Shadow", items: [shadow(200, 282, 220)] },
    { name: "Confetti", items: burst([200, 160], 160, 14, 76, 20, [400, 300]) },
    {
      name: "Qo",
      at: move(
        [8, [200, 226]],
        [20, [200, 112]],
        [27, [200, 128]],
        [34, [200, 122]],
        [78, [200, 122]],
        [92, [200, 226]],
      ),
      // Qo starts small enough to fit into the box.
      scale: move([8, [68, 68]], [18, [118, 118]], [80, [118, 118]], [91, [68, 68]]),
      turn: move([20, 0], [34, -7], [48, 7], [62, -7], [76, 0]),
      items: hero({
        blinks: [40, 66],
        behind: [arm("M-42 6Q-66 -2 -68 -28"), arm("M42 6Q66 -2 68 -28")],
      }),
    },
    {
      name: "Box",
      at: [200, 280],
      anchor: [200, 280],
      scale: move(
        [0, [100, 100]],
        [7, [105, 92]],
        [14, [98, 104]],
        [22, [100, 100]],
        [90, [100, 100]],
        [94, [103, 96]],
        [99, [100, 100]],
      ),
      items: [
        painted([rect(124, 186, 152, 94, 12)], fill(coral)),
        painted([rect(186, 186, 28, 94, 0)], fill(sun)),
      ],
    },
    {
      name: "Lid",
      anchor: [200, 176],
      at: move(
        [0, [200, 176]],
        [7, [200, 183]],
        [18, [306, 92]],
        [30, [322, 204]],
        [80, [322, 204]],
        [92, [200, 150]],
        [97, [200, 176]],
      ),
      turn: move([7, 0], [18, 120], [30, 74], [80, 74], [92, 0]),
      items: [
        path(
          "M200 160C176 130 150 138 160 152C166 160 186 162 200 160C214 162 234 160 240 152C250 138 224 130 200 160Z",
          fill(orange),
        ),
        painted([rect(112, 160, 176, 34, 10)], fill("#e5585d")),
        painted([rect(186, 160, 28, 34, 0)], fill(sun)),
        line("M192 160H208", orange, 8),
      ],
    },
  ],
});
