import { PALETTE } from "../palette";
import { disc, documentOf, fill, layerTransform, move, path } from "./document";

const { coral, white, deepBlue } = PALETTE;

/** An arrow along the x axis. Its tip is at the origin, so that it rotates around the tip. */
const ARROW = "M0 0L66 -34L54 -11H300L344 -58H438L396 -11H410V11H396L438 58H344L300 11H54L66 34Z";

const sheet = documentOf({
  name: "Target",
  size: [1080, 1080],
  rate: 30,
  frames: 104,
  layers: [
    {
      name: "Target",
      items: [
        disc(0, 0, 400, coral),
        disc(0, 0, 300, white),
        disc(0, 0, 200, coral),
        disc(0, 0, 100, white),
      ],
    },
    {
      name: "Arrow",
      items: [path(ARROW, fill(deepBlue))],
      at: move([18, [760, -760]], [30, [0, 0]]),
      turn: move([30, -45], [32, -53], [34, -38], [36, -49], [38, -43], [40, -45]),
    },
  ],
});

/** Parent of the other two layers: shrinks them at the end, so that the loop can start again. */
const holder = {
  ddd: 0,
  ind: 1,
  ty: 3,
  nm: "Holder",
  sr: 1,
  ks: layerTransform({ at: [540, 540], scale: move([83, [100, 100]], [103, [0, 0]]) }),
  ao: 0,
  ip: 0,
  op: 104,
  st: 0,
  bm: 0,
};

export const signupTarget = {
  ...sheet,
  layers: [
    holder,
    ...sheet.layers.map((layer, index) => ({ ...layer, ind: index + 2, parent: 1 })),
  ],
};
