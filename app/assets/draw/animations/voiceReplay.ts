import { PALETTE } from "../palette";
import { documentOf, fill, line, move, part, path, stroke } from "./document";

const { blue } = PALETTE;

/** A speaker with two sound waves, which appear one after the other while the animation plays. */
export const voiceReplay = documentOf({
  name: "Voice replay",
  size: [100, 100],
  rate: 30,
  frames: 36,
  layers: [
    {
      name: "Speaker",
      items: [path("M14 39H28L46 23V77L28 61H14Z", fill(blue), stroke(blue, 8))],
    },
    {
      name: "Waves",
      items: [
        part(
          { opacity: move([0, 100], [5, 15], [14, 100], [36, 100]) },
          line("M60 37A18 18 0 0 1 60 63", blue, 8),
        ),
        part(
          { opacity: move([0, 100], [5, 15], [14, 15], [23, 100], [36, 100]) },
          line("M73 24A36 36 0 0 1 73 76", blue, 8),
        ),
      ],
    },
  ],
});
