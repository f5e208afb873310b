/*
 * Builds a looping scene in which Qo jumps from one entry of `PLACES` to the next and back. The
 * step picks the start and the landing point, and the jump, the hops, the sparks and the confetti
 * are placed relative to them, so one timeline of fixed frame numbers serves all three steps.
 * Position, scale, gaze and arms are separate tracks: moving a key in one means moving its
 * partners in the others.
 */
import { fill, line, move, painted, part, path, rect } from "../animations/document";
import { hero } from "../animations/hero";
import { arm, burst, sparks } from "../animations/props";
import { PALETTE } from "../palette";
import { stage } from "./stage";

const { blue, deepBlue, sky, coral, white, orange } = PALETTE;
/**
 * Four seconds at the 30 frames per second of `stage`. The tracks return to their first values,
 * such as scale 76 at frames 0 and 120, so the loop closes without a jerk.
 */
const FRAMES = 120;

/** Qo's positions: in front of the stairs and on each of the three steps. */
const PLACES: [number, number][] = [
  [56, 276],
  [146, 240],
  [234, 194],
  [322, 148],
];

/**
 * Skips the place in front of the stairs, so index 0 is the first step. With `reached` 2, the
 * first two steps get their colours and the third stays white. Each column runs from its top `y`
 * down to 300, the bottom of the scene.
 */
const stairs = (reached: number) =>
  PLACES.slice(1).map(([x, y], index) =>
    painted(
      [rect(x - 44, y, 88, 300 - y, 12)],
      fill(index < reached ? ([sky, blue, deepBlue][index] ?? sky) : white),
    ),
  );

/** Qo jumps up one of the three steps, celebrates, and hops back down for the next loop. */
export const climbing = (step: 1 | 2 | 3) => {
  // Step 1 takes entries 0 and 1, step 3 entries 2 and 3. The defaults only satisfy the type
  // checker, as steps 1 to 3 find both entries.
  const [from = [0, 0], to = [0, 0]] = PLACES.slice(step - 1, step + 1);
  // A point in the air, `share` of the way across and about 42 above the landing place. For step
  // 1, 0.6 gives [110, 198] on the way up and 0.4 gives [92, 200] on the way back.
  const above = (share: number): [number, number] => [
    from[0] + share * (to[0] - from[0]),
    to[1] - 42 + 10 * Math.abs(share - 0.6),
  ];
  // Top of the two hops on the step, at frames 51 and 71.
  const lifted: [number, number] = [to[0], to[1] - 26];
  return stage(`Step ${step}`, FRAMES, [
    { name: "Stairs", items: stairs(step) },
    {
      name: "Flag",
      items: [
        line("M362 148V52", deepBlue, 6),
        part(
          {
            at: [362, 54],
            scale: move(
              [0, [100, 100]],
              [30, [90, 104]],
              [60, [100, 100]],
              [90, [90, 104]],
              [120, [100, 100]],
            ),
          },
          path("M0 0Q-18 -8 -34 2Q-42 6 -50 2V30Q-42 34 -34 30Q-18 20 0 28Z", fill(coral)),
        ),
      ],
    },
    ...(step === 3
      ? [{ name: "Confetti", items: burst([to[0] - 20, to[1] - 40], 130, 28, 92, 18) }]
      : []),
    { name: "Sparks", items: [sparks([to[0], to[1] - 40], 56, 72, 28, orange)] },
    {
      name: "Qo",
      anchor: [0, 50],
      at: move(
        [10, from],
        [19, above(0.6)],
        [28, to],
        [44, to],
        [51, lifted],
        [58, to],
        [64, to],
        [71, lifted],
        [78, to],
        [94, to],
        [103, above(0.4)],
        [112, from],
      ),
      scale: move(
        [0, [76, 76]],
        [9, [84, 67]],
        [15, [71, 82]],
        [27, [71, 81]],
        [31, [84, 67]],
        [38, [76, 76]],
        [88, [76, 76]],
        [93, [82, 69]],
        [100, [72, 80]],
        [111, [72, 80]],
        [114, [82, 69]],
        [120, [76, 76]],
      ),
      items: hero({
        look: move(
          [0, [3, -4]],
          [30, [3, -4]],
          [38, [0, 0]],
          [86, [0, 0]],
          [92, [-3, 3]],
          [112, [-3, 3]],
          [120, [3, -4]],
        ),
        blinks: [40, 84],
        behind: [
          part(
            { at: [-43, 8], turn: move([28, -112], [44, 0], [80, 0], [92, -112]) },
            arm("M0 0Q-22 -8 -24 -32"),
          ),
          part(
            { at: [43, 8], turn: move([28, 112], [44, 0], [80, 0], [92, 112]) },
            arm("M0 0Q22 -8 24 -32"),
          ),
        ],
      }),
    },
  ]);
};
