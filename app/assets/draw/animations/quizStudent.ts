/*
 * Tells a short story in 78 frames: a cap lands on Qo's head, two pages turn, and a star with
 * sparks appears as the idea. The parts are tied together by frame numbers alone. Qo's eyes move
 * from side to side while the pages turn between frames 20 and 52, then look up at 54, when the
 * star is already growing and the sparks begin.
 */
import { PALETTE } from "../palette";
import { disc, documentOf, fill, line, move, part, path } from "./document";
import { hero } from "./hero";
import { shadow, sparks, star } from "./props";

const { night, sun, coral, white, deepBlue, orange } = PALETTE;
const FRAMES = 78;
const rule = "#c3d6f2";

/**
 * The cap falls 90 units by frame 12, bounces up by 6 and rests at 20. The tassel hangs from the
 * middle of the board and starts to swing at 12, the moment of landing, with swings of 8, -7, 5
 * and -3 degrees that die out by 60.
 */
const cap = part(
  {
    at: move([0, [0, -90]], [12, [0, 0]], [16, [0, -6]], [20, [0, 0]]),
    opacity: move([0, 0], [4, 100]),
  },
  path("M-28 -44V-28Q0 -14 28 -28V-44Z", fill(night)),
  path("M0 -72L56 -50L0 -29L-56 -50Z", fill(deepBlue)),
  part(
    { at: [0, -50], turn: move([12, 0], [20, 8], [30, -7], [40, 5], [50, -3], [60, 0]) },
    line("M0 0L42 8V34", sun, 4),
    disc(42, 36, 6, sun),
  ),
);

/** A page of the open book that turns from right to left. */
const leaf = (start: number) =>
  part(
    {
      at: [200, 300],
      scale: move([start, [100, 100]], [start + 8, [4, 108]], [start + 16, [-100, 100]]),
      opacity: move([start - 1, 0], [start, 100], [start + 15, 100], [start + 17, 0]),
    },
    path("M0 0Q44 -22 100 -8V56Q44 42 0 64Z", fill("#f4f8ff")),
    line("M22 8Q50 -2 80 4M22 26Q50 16 80 22", rule, 5),
  );

/**
 * Uses the coordinates of the drawing, with the fold at x 200 and the pages reaching to 100 and
 * 300. A turning leaf depends on this: it is placed at [200, 300], is 100 wide, and its horizontal
 * scale goes from 100 to -100, which mirrors it from the right page onto the left one.
 */
const book = [
  path(
    "M200 312Q144 290 88 304V374Q144 360 200 382Q256 360 312 374V304Q256 290 200 312Z",
    fill(coral),
  ),
  path(
    "M200 300Q156 278 100 292V356Q156 342 200 364Q244 342 300 356V292Q244 278 200 300Z",
    fill(white),
  ),
  line(
    "M122 308Q150 298 178 306M122 326Q150 316 178 324M222 306Q250 298 278 308M222 324Q250 316 278 326",
    rule,
    5,
  ),
];

/** A student cap drops onto Qo's head, pages turn, and Qo has an idea. */
export const quizStudent = documentOf({
  name: "Student",
  size: [400, 400],
  rate: 30,
  frames: FRAMES,
  layers: [
    { name: "Shadow", items: [shadow(200, 380, 260)] },
    {
      name: "Qo",
      at: move(
        [0, [196, 206]],
        [30, [196, 202]],
        [54, [196, 206]],
        [60, [196, 194]],
        [68, [196, 206]],
      ),
      scale: [212, 212],
      items: hero({
        look: move(
          [14, [0, 0]],
          [20, [-3, 5]],
          [30, [3, 5]],
          [38, [-3, 5]],
          [48, [3, 5]],
          [54, [0, -2]],
          [70, [0, 0]],
        ),
        blinks: [32, 66],
        wears: [cap],
      }),
    },
    { name: "Book", items: [...book, leaf(20), leaf(36), line("M200 302V362", rule, 4)] },
    { name: "Sparks", items: [sparks([330, 92], 34, 52, 54, orange)] },
    {
      name: "Idea",
      at: [330, 92],
      scale: move([52, [0, 0]], [59, [122, 122]], [64, [100, 100]]),
      turn: move([52, -70], [64, 0]),
      items: [star(0, 0, 26, sun)],
    },
  ],
});
