/*
 * Lets sunglasses fall onto Qo's face and then has Qo strum a guitar amid confetti and rising
 * notes. The sunglasses settle at frame 26, while the playing begins at 18. Qo and the guitar rock
 * in steps of 8 frames from there to 66, and the strumming arm uses the same step, shifted by 4
 * frames.
 */
import { PALETTE } from "../palette";
import { disc, documentOf, fill, line, move, painted, part, path, rect } from "./document";
import { hero } from "./hero";
import { burst, note, shadow } from "./props";

const { coral, orange, night, white, sun, purple, deepBlue, sky } = PALETTE;
/**
 * The confetti and the last note both end at frame 82, so a shorter document would cut them off.
 */
const FRAMES = 84;

/**
 * Handed to hero as something Qo wears, so the positions are relative to the face and not to the
 * drawing. The glasses fall 120 units, bounce up by 5 at frame 22 and rest at 26.
 */
const sunglasses = part(
  {
    at: move([6, [0, -120]], [18, [0, 0]], [22, [0, -5]], [26, [0, 0]]),
    opacity: move([6, 0], [9, 100]),
  },
  line("M-47 -14H47", night, 5),
  painted([rect(-33, -21, 30, 25, 9), rect(3, -21, 30, 25, 9)], fill(night)),
  part({ opacity: 70 }, line("M-26 -8L-19 -15M10 -8L17 -15", sky, 4)),
);

/** A guitar along the x axis, with its neck to the right and its strings through the center. */
const guitar = [
  line("M20 0H142", night, 13),
  painted([rect(136, -13, 32, 26, 7)], fill(deepBlue)),
  path(
    "M38 -20C30 -46 4 -40 -6 -30C-20 -48 -66 -44 -66 0C-66 44 -20 48 -6 30C4 40 30 46 38 20C46 8 46 -8 38 -20Z",
    fill(coral),
  ),
  disc(4, 0, 14, night),
  line("M-42 -13V13", night, 7),
  line("M-40 -4H140M-40 4H140", white, 1.8),
];

/**
 * Notes drift away from the middle of the drawing, x 200. The one that starts at [74, 190] in
 * frame 24 ends at [48, 86] in frame 64, already faded out.
 */
const rising = (x: number, y: number, start: number, color: string) =>
  part(
    {
      at: move([start, [x, y]], [start + 40, [x + (x > 200 ? 26 : -26), y - 104]]),
      scale: move([start, [60, 60]], [start + 14, [150, 150]], [start + 40, [140, 140]]),
      turn: move([start, -14], [start + 20, 14], [start + 40, -8]),
      opacity: move([start, 0], [start + 6, 100], [start + 28, 100], [start + 40, 0]),
    },
    note(color),
  );

/**
 * Keys at frames 22, 30 and so on up to 70, alternating between -16 and 16 degrees. They are
 * inserted between keys at 16 and 80, so they have to stay within these to keep the frames in
 * ascending order.
 */
const strums = Array.from({ length: 7 }, (_, beat): [number, number] => [
  22 + beat * 8,
  beat % 2 ? 16 : -16,
]);

/** Sunglasses drop onto Qo's face, and Qo plays the guitar. */
export const quizRocked = documentOf({
  name: "Rocked",
  size: [400, 400],
  rate: 30,
  frames: FRAMES,
  layers: [
    { name: "Shadow", items: [shadow(200, 366, 220)] },
    { name: "Confetti", items: burst([200, 190], 176, 24, 82, 18, [400, 400]) },
    {
      name: "Qo",
      anchor: [0, 52],
      at: [196, 360],
      scale: [218, 218],
      turn: move([18, 0], [26, -7], [34, 7], [42, -7], [50, 7], [58, -7], [66, 7], [76, 0]),
      items: hero({ wears: [sunglasses] }),
    },
    {
      name: "Guitar",
      at: [178, 330],
      turn: move(
        [18, -20],
        [26, -28],
        [34, -14],
        [42, -28],
        [50, -14],
        [58, -28],
        [66, -14],
        [76, -20],
      ),
      items: [
        ...guitar,
        part(
          { at: [-70, -34], turn: move([16, 0], ...strums, [80, 0]) },
          line("M0 0Q34 4 66 30", deepBlue, 18),
        ),
      ],
    },
    {
      name: "Notes",
      items: [rising(74, 190, 24, purple), rising(330, 180, 32, orange), rising(92, 170, 42, sun)],
    },
  ],
});
