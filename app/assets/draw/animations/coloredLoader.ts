/*
 * Draws four balls in a row that share the same movement, each shifted in place and time by its
 * index.
 */
import { PALETTE } from "../palette";
import { disc, documentOf, move, part } from "./document";

const { blue, coral, sun, green } = PALETTE;
const GROUND = 232;

/** A bouncing ball that is flattened slightly when it lands. */
const ball = (color: string, index: number) => {
  // The centres run from 86 to 314, which leaves equal margins in the width of 400.
  const x = 86 + index * 76;
  // Starts at 3 because the scale begins 3 frames earlier. The last ball ends at frame 40 of 44.
  const start = 3 + index * 5;
  return part(
    {
      at: move([start, [x, GROUND]], [start + 9, [x, GROUND - 84]], [start + 18, [x, GROUND]]),
      scale: move(
        [start - 3, [100, 100]],
        [start, [112, 86]],
        [start + 6, [94, 108]],
        [start + 15, [96, 106]],
        [start + 18, [112, 86]],
        [start + 22, [100, 100]],
      ),
    },
    disc(0, 0, 30, color),
  );
};

/** Four balls that bounce one after another. */
export const coloredLoader = documentOf({
  name: "Coloured loader",
  size: [400, 400],
  rate: 30,
  frames: 44,
  layers: [{ name: "Balls", items: [blue, coral, sun, green].map(ball) }],
});
