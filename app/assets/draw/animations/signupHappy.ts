/*
 * Builds a loop of 80 frames in which Qo jumps twice between swaying balloons while hearts and
 * stars float up. The jumps peak at frames 10 and 50. The shadow shrinks to 62 percent and the
 * arms swing out at exactly these frames, so a change to the jump has to be repeated there.
 */
import { PALETTE } from "../palette";
import { documentOf, fill, line, move, oval, painted, part } from "./document";
import { hero } from "./hero";
import { arm, heart, shadow, star } from "./props";

const { coral, sun, orange, green, purple, white, sky } = PALETTE;
/**
 * The balloons take their swing from this value, whereas the keys of Qo and the shadow are fixed
 * numbers.
 */
const FRAMES = 80;

/**
 * The balloon is drawn at its final coordinates, and the equal position and anchor only move the
 * center of rotation to [x, 300], the lower edge of the drawing. It swings from -lean to lean and
 * back within the loop, so a negative lean makes it start on the other side.
 */
const balloon = (x: number, y: number, color: string, lean: number) =>
  part(
    {
      at: [x, 300],
      anchor: [x, 300],
      turn: move([0, -lean], [FRAMES / 2, lean], [FRAMES, -lean]),
    },
    line(`M${x} ${y + 38}Q${x + 9} ${y + 90} ${x} 284`, sky, 3.5),
    painted([oval(x, y, 58, 70)], fill(color)),
    part(
      { opacity: 60 },
      line(`M${x - 15} ${y - 6}Q${x - 14} ${y - 18} ${x - 5} ${y - 23}`, white, 5),
    ),
  );

/**
 * Expects an item drawn around the origin, because the position is added here. It rises 70 units
 * in 34 frames, so start may be 46 at most: 46 + 34 is the last frame, 80.
 */
const floating = (x: number, y: number, start: number, item: ReturnType<typeof heart>) =>
  part(
    {
      at: move([start, [x, y]], [start + 34, [x, y - 70]]),
      scale: move([start, [40, 40]], [start + 12, [110, 110]], [start + 34, [100, 100]]),
      opacity: move([start, 0], [start + 6, 100], [start + 24, 100], [start + 34, 0]),
    },
    item,
  );

/**
 * Heights of Qo on the ground and in the air, where the smaller y is higher. The anchor is at the
 * feet, so 96 is added: they move between y 274 and 218, a jump of 56.
 */
const [low, high] = [178, 122];

/**
 * Qo is wide and flat at takeoff and landing, and narrow and tall in the air. The scale keys at 0
 * and 80 are equal, so the loop restarts without a jerk.
 */
export const signupHappy = documentOf({
  name: "Happy",
  size: [400, 300],
  rate: 30,
  frames: FRAMES,
  layers: [
    {
      name: "Balloons",
      items: [
        balloon(62, 110, coral, 3),
        balloon(104, 74, green, -4),
        balloon(340, 104, purple, -3),
        balloon(298, 68, orange, 4),
      ],
    },
    {
      name: "Shadow",
      at: [200, 276],
      scale: move(
        [0, [100, 100]],
        [10, [62, 62]],
        [20, [100, 100]],
        [40, [100, 100]],
        [50, [62, 62]],
        [60, [100, 100]],
      ),
      items: [shadow(0, 0, 150)],
    },
    {
      name: "Qo",
      // The anchor is the lowest point of the body, so that Qo jumps from the feet.
      anchor: [0, 52],
      at: move(
        [0, [200, low + 96]],
        [10, [200, high + 96]],
        [20, [200, low + 96]],
        [40, [200, low + 96]],
        [50, [200, high + 96]],
        [60, [200, low + 96]],
      ),
      scale: move(
        [0, [190, 168]],
        [5, [174, 186]],
        [16, [174, 186]],
        [21, [192, 166]],
        [27, [180, 180]],
        [36, [180, 180]],
        [40, [190, 168]],
        [45, [174, 186]],
        [56, [174, 186]],
        [61, [192, 166]],
        [67, [180, 180]],
        [76, [180, 180]],
        [80, [190, 168]],
      ),
      items: hero({
        blinks: [28, 70],
        behind: [
          part(
            { at: [-44, 8], turn: move([0, 0], [10, 24], [20, 0], [40, 0], [50, 24], [60, 0]) },
            arm("M0 0Q-22 -8 -24 -32"),
          ),
          part(
            { at: [44, 8], turn: move([0, 0], [10, -24], [20, 0], [40, 0], [50, -24], [60, 0]) },
            arm("M0 0Q22 -8 24 -32"),
          ),
        ],
      }),
    },
    {
      name: "Joy",
      items: [
        floating(126, 150, 4, heart(coral)),
        floating(284, 140, 12, star(0, 0, 15, sun)),
        floating(140, 130, 42, star(0, 0, 13, sun)),
        floating(270, 150, 46, heart(coral)),
      ],
    },
  ],
});
