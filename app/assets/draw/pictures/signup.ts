/*
 * Composes the illustrations of the sign-up from shared parts: a landscape that stands for a
 * movie, rounded bars that stand for text, and Qo. Most scenes go through `card`, which puts a
 * background of 400 by 300 below them. The arguments are listed from back to front, so their order
 * decides what covers what. All of it is assembled once, when the module loads.
 */
import { PALETTE } from "../palette";
import {
  arm,
  at,
  box,
  check,
  disc,
  group,
  hero,
  line,
  note,
  type Picture,
  play,
  shape,
  star,
} from "../shapes";

const { blue, deepBlue, night, sky, mist, white, sun, orange, coral, green, purple } = PALETTE;
const paper = "#eef5ff";
const rule = "#c3d6f2";

/** A picture with its own colored background, which is the same in both themes. */
const card = (...drawing: string[]): Picture => ({
  width: 1200,
  box: [0, 0, 400, 300],
  drawing: box(0, 0, 400, 300, 0, "#cfe2ff") + disc(200, 330, 230, mist) + drawing.join(""),
});

const shadow = (x: number, y: number, rx: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="7" fill="${night}" opacity=".14"/>`;

/**
 * Uses the coordinates of the landscape in `film`, 260 by 160, where it is the default for
 * `flying`. The ropes come first, so that balloon and basket cover their ends.
 */
const balloon = [
  line("M60 75L66 90M84 75L78 90", night, 2),
  disc(72, 50, 27, coral),
  shape("M63 24.5Q50 50 63 75.5H81Q94 50 81 24.5Z", orange),
  box(64, 88, 16, 12, 3, night),
].join("");

/** A movie scene, clipped to the size of the screen that shows it. */
const film = (id: string, x: number, y: number, width: number, height: number, flying = balloon) =>
  `<clipPath id="${id}"><rect x="${x}" y="${y}" width="${width}" height="${height}" rx="10"/></clipPath>
  <g clip-path="url(#${id})">${group(
    `translate(${x} ${y}) scale(${Math.max(width / 260, height / 160)})`,
    box(0, 0, 260, 160, 0, sky),
    disc(206, 44, 21, sun),
    shape("M0 118Q50 66 104 104T260 84V160H0Z", green),
    shape("M0 136Q80 104 150 134T260 120V160H0Z", "#3a9a2c"),
    flying,
  )}</g>`;

/**
 * Draws a line of text as rounded bars, given as pairs of width and color. `left` moves on with
 * each part, by its width plus a gap of 0.7 times the height. For a line at 76 with height 14, a
 * first bar of 44 puts the second at 76 + 44 + 9.8 = 129.8.
 */
const words = (x: number, y: number, height: number, ...parts: [number, string][]) => {
  let left = x;
  return parts
    .map(([width, color]) => {
      const word = box(left, y, width, height, height / 2, color);
      left += width + height * 0.7;
      return word;
    })
    .join("");
};

/**
 * The kernels come before the bucket, which hides their lower parts. The red stripes follow the
 * slanted sides of the white shape, so both paths must change together.
 */
const popcorn = at(
  0,
  0,
  ...[
    [-17, -24],
    [-4, -30],
    [10, -28],
    [19, -21],
    [2, -20],
  ].map(([x = 0, y = 0]) => disc(x, y, 9, "#ffe9b8")),
  shape("M-25 -20H25L18 26H-18Z", white),
  shape("M-25 -20H-13L-9.5 26H-18ZM-4 -20H7L5 26H-3ZM17 -20H25L18 26H12Z", coral),
);

/** Unlike the cards below, this picture has no background. */
const watching: Picture = {
  width: 1326,
  box: [0, 0, 468, 300],
  drawing: [
    shadow(252, 288, 190),
    box(252, 236, 60, 40, 4, deepBlue),
    line("M224 280H340", deepBlue, 14),
    box(118, 12, 332, 230, 24, deepBlue),
    box(130, 24, 308, 206, 14, night),
    film("film", 130, 24, 308, 206),
    box(176, 176, 216, 40, 12, night, 'opacity=".82"'),
    words(192, 187, 8, [42, white], [58, sun], [36, white], [26, white]),
    words(224, 201, 8, [52, white], [64, white]),
    disc(284, 110, 31, white, 'opacity=".94"'),
    play(286, 110, 22, blue),
    hero({ x: 84, y: 186, r: 70, mood: "happy", look: [0.9, -0.4] }),
    at(72, 264, popcorn),
    line("M24 226Q22 256 48 262M120 232Q120 258 98 262", deepBlue, 12),
  ].join(""),
};

/**
 * The outline has the same color as the shape and serves to round its corners, which makes it 1.5
 * units larger on each side.
 */
const speaker = (x: number, y: number, color: string) =>
  at(
    x,
    y,
    shape(
      "M-9 -4H-4L3 -10V10L-4 4H-9Z",
      color,
      `stroke="${color}" stroke-width="3" stroke-linejoin="round"`,
    ),
    line("M9 -5Q12 0 9 5M14 -9Q19 0 14 9", color, 3),
  );

/**
 * `film` scales the landscape by the larger of the two ratios, so that it fills the screen: 304 /
 * 260 beats 184 / 160, which makes it 187 high, and the clip path cuts the extra 3 units. The
 * empty string leaves out the balloon, which would sit behind the white box. The pointer and the
 * tap circle are placed by hand at the orange-yellow bar from 129.8 to 197.8, so they must follow
 * when the widths in `words` change.
 */
const lookingUp = card(
  box(38, 26, 324, 204, 20, deepBlue),
  film("scene", 48, 36, 304, 184, ""),
  box(60, 168, 280, 42, 12, night),
  words(76, 182, 14, [44, white], [68, sun], [36, white], [62, white]),
  // The meaning above the tapped word.
  shape(
    "M160 160L169 150H151Z",
    white,
    `stroke="${white}" stroke-width="8" stroke-linejoin="round"`,
  ),
  box(72, 58, 190, 92, 16, white),
  words(90, 76, 14, [70, orange]),
  disc(232, 84, 16, blue),
  at(230, 84, group("scale(.7)", speaker(0, 0, white))),
  words(90, 104, 9, [94, rule], [32, rule]),
  words(90, 124, 9, [52, rule], [60, rule]),
  hero({ x: 306, y: 230, r: 60, look: [-0.9, -0.7], mood: "happy" }),
  line("M262 246Q212 250 178 208", deepBlue, 12),
  `<circle cx="171" cy="196" r="17" fill="none" stroke="${white}" stroke-width="4" opacity=".9"/>`,
  disc(173, 201, 8, deepBlue),
);

/**
 * Centers the bar in the box: 20 + 52 + 20 makes the width of 92, and 12 + 10 + 12 the height of
 * 34.
 */
const answer = (x: number, y: number, color: string, word: string) =>
  box(x, y, 92, 34, 12, color) + words(x + 20, y + 12, 10, [52, word]);

/**
 * The answers form a grid with columns at 62 and 162 and rows at 170 and 214. The chosen one is a
 * plain green box of the same size, because a check takes the place of its text. The movie is much
 * wider than high here, so `film` cuts 34 of the 118 units of its scaled height.
 */
const quiz = card(
  shadow(160, 282, 120),
  box(40, 24, 236, 250, 22, white),
  words(62, 46, 10, [120, green], [64, mist]),
  box(62, 70, 192, 84, 14, paper),
  film("question", 62, 70, 192, 84),
  disc(158, 112, 18, white),
  play(159, 112, 13, blue),
  answer(62, 170, paper, rule),
  box(162, 170, 92, 34, 12, green),
  answer(62, 214, paper, rule),
  answer(162, 214, paper, rule),
  check(208, 187, 17, white, 5),
  line("M356 74Q372 94 356 114M336 84Q346 94 336 104", orange, 7),
  line("M304 262L296 226", deepBlue, 12),
  hero({ x: 318, y: 196, r: 62, mood: "happy", look: [-0.7, -0.2] }),
  // The microphone in front of the mouth.
  line("M272 262L284 232", night, 12),
  disc(289, 218, 16, orange),
  line("M277 222L301 214", night, 4),
  disc(278, 250, 9, deepBlue),
);

/**
 * The clapper is drawn first, and the body hides its upper part. The bell turns around the origin,
 * near the middle of the body.
 */
const bell = (x: number, y: number, turn: number) =>
  group(
    `translate(${x} ${y}) rotate(${turn})`,
    disc(0, 27, 9, orange),
    shape(
      "M0 -34C18 -34 25 -20 25 -4C25 10 29 15 33 21Q34 25 30 25H-30Q-34 25 -33 21C-29 15 -25 10 -25 -4C-25 -20 -18 -34 0 -34Z",
      sun,
    ),
    line("M0 -34V-39", sun, 9),
    line("M-13 -6Q-13 -18 -4 -22", white, 5, 'opacity=".7"'),
  );

/**
 * Draws a progress ring, with `share` from 0 to 1. One dash covers that part of the circumference:
 * for a radius of 44 and 0.72, about 199 of 276. The gap is a full circumference long, so no
 * second dash appears. SVG circles start at the right, hence the turn to the top. The round ends
 * add 6.5 units each, so the ring looks closed slightly before 1, and 0 still leaves a dot.
 */
const ring = (x: number, y: number, r: number, share: number) => {
  const length = 2 * Math.PI * r;
  const arc = `fill="none" stroke-width="13" stroke-linecap="round" transform="rotate(-90 ${x} ${y})"`;
  return `<circle cx="${x}" cy="${y}" r="${r}" stroke="${mist}" ${arc}/><circle cx="${x}" cy="${y}" r="${r}" stroke="${green}" stroke-dasharray="${length * share} ${length}" ${arc}/>`;
};

/**
 * The phone continues below the card, which ends at 300. The notification is centered on it at 200
 * but wider, 232 against 156, so it sticks out on both sides.
 */
const reminder = card(
  box(122, 34, 156, 300, 26, night),
  box(132, 44, 136, 300, 18, white),
  box(176, 52, 48, 9, 4.5, night),
  ring(200, 206, 44, 0.72),
  star(200, 207, 20, sun),
  words(164, 274, 10, [72, rule]),
  shadow(200, 138, 104),
  box(84, 74, 232, 62, 18, white),
  hero({ x: 116, y: 103, r: 19 }),
  words(150, 92, 10, [74, night], [34, night]),
  words(150, 112, 9, [104, rule], [24, rule]),
  bell(318, 62, 14),
  line("M362 32Q376 50 372 72M274 22Q280 14 290 10", orange, 6),
  hero({ x: 66, y: 240, r: 56, mood: "happy", look: [0.8, -0.8] }),
);

/**
 * Draws a tile around its center and turns everything together. The colored area reaches from -54
 * to 22, so drawings are centered near -16 and not at 0.
 */
const tile = (x: number, y: number, turn: number, ground: string, ...drawing: string[]) =>
  group(
    `translate(${x} ${y}) rotate(${turn})`,
    box(-52, -64, 104, 128, 18, white),
    box(-42, -54, 84, 76, 12, ground),
    ...drawing,
    words(-42, 33, 9, [58, rule]),
    words(-42, 48, 8, [36, rule]),
  );

/**
 * The path fits a disc with a radius of 27 and leaves a white rim. A size of 21 scales it by 0.78.
 */
const heart = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    disc(0, 0, size, white),
    group(
      `scale(${size / 27})`,
      shape(
        "M0 16C-26 -2 -18 -18 -8 -17C-3 -16 0 -12 0 -9C0 -12 3 -16 8 -17C18 -18 26 -2 0 16Z",
        coral,
      ),
    ),
  );

/**
 * The upright tile follows the tilted ones and covers their inner corners. The arms start inside
 * Qo's outline and come before `hero`, which hides the shoulders.
 */
const chosenForYou = card(
  tile(96, 124, -12, purple, note(-12, -4, 42, white)),
  tile(304, 124, 12, orange, star(0, -15, 22, white)),
  tile(200, 98, 0, blue, play(2, -16, 30, white)),
  heart(248, 44, 21),
  heart(350, 78, 15),
  arm("M148 262Q118 246 120 214"),
  arm("M252 262Q282 246 280 214"),
  hero({ x: 200, y: 250, r: 60, mood: "happy", look: [0, -0.9] }),
);

export const SIGNUP: Record<string, Picture> = {
  "signup/notifications.png": reminder,
  "signup/att.png": chosenForYou,
  "signup/aw_1.png": watching,
  "signup/aw_2.png": lookingUp,
  "signup/aw_3.png": quiz,
};
