/*
 * Builds a looping scene in which four speech bubbles open one after another around Qo, who looks
 * left, then right, and waves. `greeting` gives each bubble the same timeline, shifted by its
 * start. The bubble's tail points right, so bubbles on the right side are mirrored to turn it
 * towards Qo. The sign stays outside the mirrored part, otherwise the note would appear reversed.
 */
import { fill, type Item, line, move, part, path } from "../animations/document";
import { hero } from "../animations/hero";
import { arm, heart, note, shadow, star } from "../animations/props";
import { PALETTE } from "../palette";
import { BUBBLE } from "../shapes";
import { stage } from "./stage";

const { coral, orange, purple, green, white } = PALETTE;
/**
 * A greeting lasts 70 frames. The last one starts at 46 and is closed by 116, before the loop
 * begins again; a later start than 60 would cut it off.
 */
const FRAMES = 130;

/** A speech bubble with a greeting from one of Qo's friends: it opens, stays a while and closes. */
const greeting = (
  x: number,
  y: number,
  start: number,
  color: string,
  isLeft: boolean,
  sign: Item,
): Item =>
  part(
    {
      at: [x, y],
      scale: move(
        [start, [0, 0]],
        [start + 9, [76, 76]],
        [start + 14, [66, 66]],
        [start + 62, [66, 66]],
        [start + 70, [0, 0]],
      ),
      turn: move([start, isLeft ? -30 : 30], [start + 14, 0]),
    },
    part({ scale: [isLeft ? 100 : -100, 100] }, path(BUBBLE, fill(color))),
    sign,
  );

/**
 * Two strokes of unequal length, like lines of writing, as the sign of the green bubble.
 */
const lines = part({}, line("M-24 -10H24M-24 10H8", white, 9));

/**
 * The gaze follows the bubbles: it is on the left from 12, after the first opens at 8, and on the
 * right from 28, after the second opens at 20.
 */
export const welcome = stage("Welcome", FRAMES, [
  { name: "Shadow", items: [shadow(200, 284, 170)] },
  {
    name: "Friends",
    items: [
      greeting(82, 84, 8, coral, true, part({ scale: [150, 150] }, heart(white))),
      greeting(318, 76, 20, orange, false, part({ at: [-8, 14], scale: [140, 140] }, note(white))),
      greeting(54, 186, 34, purple, true, star(0, 0, 26, white)),
      greeting(346, 178, 46, green, false, lines),
    ],
  },
  {
    name: "Qo",
    anchor: [0, 52],
    at: [200, 280],
    scale: move(
      [0, [178, 178]],
      [30, [182, 174]],
      [60, [178, 178]],
      [90, [182, 174]],
      [130, [178, 178]],
    ),
    turn: move([0, 0], [20, -4], [64, 4], [100, -3], [130, 0]),
    items: hero({
      look: move(
        [6, [0, 0]],
        [12, [-4, -2]],
        [22, [-4, -2]],
        [28, [4, -2]],
        [70, [4, -2]],
        [80, [0, 0]],
      ),
      blinks: [40, 88],
      behind: [
        arm("M-44 12Q-60 20 -62 36"),
        part(
          {
            at: [43, 4],
            turn: move(
              [0, 0],
              [12, 26],
              [22, -8],
              [32, 26],
              [42, -8],
              [52, 26],
              [64, 0],
              [84, 0],
              [94, 26],
              [104, -8],
              [114, 26],
              [126, 0],
            ),
          },
          arm("M0 0Q20 -10 22 -38"),
        ),
      ],
    }),
  },
]);
