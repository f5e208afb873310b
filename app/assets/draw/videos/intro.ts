/*
 * Assembles the whole intro as one document whose layers share a single clock. Qo drops in, then
 * shrinks and sinks to make room for the film card, which the quiz card follows, and at the end
 * the name pops up while Qo jumps. `passing` moves both cards, and their contents are drawn around
 * the card's own centre. Nothing links the layers except matching frame numbers: Qo's right arm is
 * up at 104, when the word lights up, and at 197, when the answer turns green. Shift such keys
 * together.
 */
import {
  type Animated,
  disc,
  documentOf,
  fill,
  type Item,
  line,
  move,
  painted,
  part,
  path,
  rect,
  stroke,
  trim,
} from "../animations/document";
import { hero } from "../animations/hero";
import { arm, burst, sparks } from "../animations/props";
import { PALETTE } from "../palette";
import { NAME, NAME_WIDTH } from "../wordmark";

const { deepBlue, night, sky, mist, white, sun, orange, coral, green } = PALETTE;
/**
 * About 9.7 seconds at 30 frames per second. Only the drifting discs follow this value; the other
 * keys are plain frame numbers and have to be moved by hand when the length changes.
 */
const FRAMES = 290;
/**
 * Colour of the bars that stand for text in the quiz choices and in the lower lines of the
 * meaning.
 */
const rule = "#c3d6f2";

/** Moves a card in from below, stops it above Qo and moves it out at the top. */
const passing = (from: number, to: number): Animated =>
  move(
    [from, [180, 720]],
    [from + 14, [180, 204]],
    [from + 19, [180, 214]],
    [to, [180, 214]],
    [to + 12, [180, -170]],
  );

/**
 * A bar in place of a written word, so the film needs no font. The radius of half the height makes
 * its ends fully round.
 */
const word = (x: number, y: number, width: number, color: string, height = 9): Item =>
  painted([rect(x, y, width, height, height / 2)], fill(color));

/**
 * The sky is inset by 10 from the frame on each side, and the hills repeat its corner radius of 12
 * at the bottom so that no green sticks out. The four words of the subtitle are 8 apart. `meaning`
 * draws its yellow word over the second one, so both need the same position and width: -52, 52 and
 * 56.
 */
const film: Item[] = [
  painted([rect(-134, -92, 268, 184, 20)], fill(deepBlue)),
  painted([rect(-124, -82, 248, 164, 12)], fill(sky)),
  disc(74, -40, 19, sun),
  path(
    "M-124 26Q-78 -24 -28 12Q40 56 124 -6V70A12 12 0 0 1 112 82H-112A12 12 0 0 1 -124 70Z",
    fill(green),
  ),
  part(
    { at: move([70, [-70, -20]], [165, [-30, -44]]) },
    line("M-9 20L-5 32M9 20L5 32", night, 2),
    disc(0, 0, 22, coral),
    path("M-7 -21Q-18 0 -7 21H7Q18 0 7 -21Z", fill(orange)),
    painted([rect(-6, 30, 12, 9, 2)], fill(night)),
  ),
  painted([rect(-112, 42, 224, 30, 10)], fill(night)),
  word(-98, 52, 38, white),
  word(-52, 52, 56, white),
  word(12, 52, 30, white),
  word(50, 52, 48, white),
];

/** A tapped word with its meaning above. */
const meaning: Item[] = [
  part({ opacity: move([104, 0], [108, 100]) }, word(-52, 52, 56, sun)),
  part({}, sparks([-24, 56], 20, 34, 104, white)),
  part(
    { at: [-24, 36], scale: move([112, [0, 0]], [121, [108, 108]], [126, [100, 100]]) },
    path("M0 8L-10 -6H10Z", fill(white), stroke(white, 4)),
    painted([rect(-70, -74, 160, 68, 14)], fill(white)),
    word(-56, -60, 62, orange, 12),
    word(-56, -38, 84, rule, 8),
    word(-56, -24, 50, rule, 8),
  ),
];

/**
 * `x` and `y` are the top left corner. The bar is centred: 24 + 58 + 24 makes the width of 106,
 * and 14 + 10 + 14 the height of 38.
 */
const choice = (x: number, y: number): Item =>
  part({}, painted([rect(x, y, 106, 38, 12)], fill("#eef5ff")), word(x + 24, y + 14, 58, rule, 10));

/**
 * The green answer covers the second choice exactly. That choice starts at [6, -4] and measures
 * 106 by 38, so its centre is [59, 15], where the green part is placed. With the card resting at
 * [180, 214], this is [239, 229] on the screen, which is why the "Right answer" burst starts at
 * [240, 230]. Move all three together.
 */
const quiz: Item[] = [
  painted([rect(-134, -100, 268, 200, 22)], fill(white)),
  word(-112, -78, 150, green, 10),
  word(48, -78, 64, mist, 10),
  word(-66, -42, 132, night, 14),
  choice(-112, -4),
  choice(6, -4),
  choice(-112, 46),
  choice(6, 46),
  part(
    {
      at: [59, 15],
      scale: move([196, [70, 70]], [202, [108, 108]], [206, [100, 100]]),
      opacity: move([195, 0], [198, 100]),
    },
    painted([rect(-53, -19, 106, 38, 12)], fill(green)),
    part(
      {},
      { ...path("M-11 0L-3 8L12 -8", trim(0, move([198, 0], [206, 100])), stroke(white, 6)) },
    ),
  ),
];

/**
 * A faint disc that rises by 50 over the whole film and shifts sideways by `way`; a negative value
 * goes left. The one at [330, 420] with -50 ends at [280, 370].
 */
const drifting = (x: number, y: number, r: number, way: number): Item =>
  part({ at: move([0, [x, y]], [FRAMES, [x + way, y - 50]]), opacity: 10 }, disc(0, 0, r, white));

/** Explains the app in ten seconds: watch, look up words, take quizzes. */
export const intro = documentOf({
  name: "Intro",
  size: [360, 640],
  rate: 30,
  frames: FRAMES,
  layers: [
    {
      name: "Ground",
      items: [
        painted([rect(-10, -10, 380, 660, 0)], fill("#2a74d6")),
        drifting(40, 120, 130, 40),
        drifting(330, 420, 170, -50),
        drifting(90, 640, 90, 30),
      ],
    },
    { name: "Film", at: passing(62, 152), items: [...film, ...meaning], from: 60, to: 170 },
    { name: "Quiz", at: passing(158, 222), items: quiz, from: 156, to: 240 },
    { name: "Right answer", items: burst([240, 230], 120, 200, 240, 14), from: 196, to: 242 },
    { name: "Confetti", items: burst([180, 250], 190, 240, 289, 22), from: 238 },
    {
      name: "Name",
      at: [180, 236],
      anchor: [NAME_WIDTH / 2, -20],
      scale: move([236, [0, 0]], [247, [86, 86]], [252, [80, 80]]),
      from: 236,
      items: [path(NAME, stroke(white, 9.5))],
    },
    {
      name: "Qo",
      anchor: [0, 52],
      at: move(
        [4, [174, -40]],
        [18, [174, 400]],
        [52, [174, 400]],
        [66, [174, 500]],
        [236, [174, 500]],
        [246, [174, 450]],
        [256, [174, 500]],
        [264, [174, 500]],
        [273, [174, 462]],
        [282, [174, 500]],
      ),
      scale: move(
        [16, [180, 198]],
        [20, [216, 160]],
        [27, [186, 196]],
        [33, [190, 190]],
        [52, [190, 190]],
        [66, [160, 160]],
        [254, [160, 160]],
        [258, [174, 146]],
        [264, [160, 160]],
      ),
      items: hero({
        look: move([54, [0, 0]], [68, [0, -5]], [228, [0, -5]], [240, [0, 0]]),
        blinks: [40, 96, 180, 262],
        behind: [
          part(
            { at: [-43, 8], turn: move([32, -112], [38, -112], [236, -112], [246, 0]) },
            arm("M0 0Q-22 -8 -24 -32"),
          ),
          part(
            {
              at: [43, 8],
              turn: move(
                [26, 112],
                [33, 0],
                [38, 26],
                [43, 0],
                [48, 26],
                [56, 112],
                [98, 112],
                [104, 4],
                [114, 112],
                [190, 112],
                [197, 4],
                [208, 112],
                [236, 112],
                [246, 0],
              ),
            },
            arm("M0 0Q22 -8 24 -32"),
          ),
        ],
      }),
    },
  ],
});
