/*
 * Builds a looping scene of Qo swaying with a heart while small hearts float up on both sides. The
 * heart and the arms are passed as `wears`, so they lie in front of the body and sway with it; the
 * arms come after the heart and seem to hold it.
 */
import { type Item, move, part } from "../animations/document";
import { hero } from "../animations/hero";
import { arm, heart, shadow } from "../animations/props";
import { PALETTE } from "../palette";
import { stage } from "./stage";

const { coral, orange, purple, sun } = PALETTE;
/**
 * Sway and heartbeat end on their starting values, which closes the loop. The last small heart
 * starts at 50 and has faded by 96, so none is cut off.
 */
const FRAMES = 100;

/**
 * Lives for 46 frames and drifts away from the middle at x = 200. The heart from [92, 200] that
 * starts at 4 reaches [78, 80] at frame 50, fading during the last 14 frames.
 */
const rising = (x: number, y: number, start: number, size: number, color: string): Item =>
  part(
    {
      at: move([start, [x, y]], [start + 46, [x + (x < 200 ? -14 : 14), y - 120]]),
      scale: move([start, [20, 20]], [start + 12, [size, size]], [start + 46, [size, size]]),
      turn: move([start, -12], [start + 22, 12], [start + 46, -6]),
      opacity: move([start, 0], [start + 6, 100], [start + 32, 100], [start + 46, 0]),
    },
    heart(color),
  );

/** Qo hugs a heart, which beats twice. */
export const thanks = stage("Thanks", FRAMES, [
  { name: "Shadow", items: [shadow(200, 282, 170)] },
  {
    name: "Rising hearts",
    items: [
      rising(92, 200, 4, 150, coral),
      rising(316, 190, 14, 130, orange),
      rising(64, 230, 28, 110, purple),
      rising(300, 220, 40, 160, coral),
      rising(110, 170, 50, 110, sun),
    ],
  },
  {
    name: "Qo",
    anchor: [0, 52],
    at: [200, 278],
    scale: [190, 190],
    turn: move([0, -3], [50, 3], [100, -3]),
    items: hero({
      mood: "calm",
      look: move([0, [0, 0]], [16, [0, 4]], [64, [0, 4]], [78, [0, 0]]),
      blinks: [30, 70],
      wears: [
        part(
          {
            at: [0, 43],
            scale: move(
              [0, [108, 108]],
              [10, [128, 128]],
              [20, [108, 108]],
              [50, [108, 108]],
              [60, [128, 128]],
              [70, [108, 108]],
              [100, [108, 108]],
            ),
          },
          heart(coral),
        ),
        arm("M-46 14Q-50 40 -20 42"),
        arm("M44 16Q48 40 20 42"),
      ],
    }),
  },
]);
