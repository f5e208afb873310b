import { disc, documentOf, fill, type Layer, painted, rect } from "../animations/document";
import { PALETTE } from "../palette";

/** A 4:3 scene with the same background as the sign-up pictures. */
export const stage = (name: string, frames: number, layers: Layer[]) =>
  documentOf({
    name,
    size: [400, 300],
    rate: 30,
    frames,
    layers: [
      {
        name: "Ground",
        items: [
          painted([rect(-10, -10, 420, 320, 0)], fill("#cfe2ff")),
          disc(200, 330, 230, PALETTE.mist),
        ],
      },
      ...layers,
    ],
  });
