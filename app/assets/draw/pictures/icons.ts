/*
 * Draws icons and small illustrations on square grids of their own, from 24 to 220 units, and
 * collects them under their file names. Simple icons are a path or two written straight into the
 * table, while larger ones are assembled by functions above it. Parts are joined as SVG strings
 * and the last one lies on top, so reordering them changes the picture.
 */
import { PALETTE } from "../palette";
import {
  box,
  check,
  disc,
  group,
  hero,
  line,
  type Mood,
  oval,
  type Picture,
  shape,
  star,
} from "../shapes";

/**
 * `size` is the grid for the drawing and `width` the width of the result: 120 on a grid of 24
 * makes each unit 5 wide. Line widths scale along.
 */
const small = (width: number, size: number, drawing: string): Picture => ({
  width,
  box: [0, 0, size, size],
  drawing,
});

const { gray, blue, deepBlue, sky, white, sun, orange, mist, ink, night } = PALETTE;

/**
 * The center at 57 with a radius of 50 leaves 7 units free at the left and top, and 13 at the
 * right and bottom.
 */
const answer = (mood: Mood, color: string): Picture =>
  small(300, 120, hero({ x: 57, y: 57, r: 50, mood, color }));

/**
 * By default an SVG filter paints just 10% beyond the shape, here 3.6 units, which would cut off
 * the blurred shadow. The wider region adds 18 units per side, and the small radius leaves 14 of
 * them inside the grid.
 */
const closeButton = () => `<filter id="soft" x="-50%" y="-50%" width="200%" height="200%">
    <feDropShadow dx="0" dy="2" stdDeviation="3" flood-color="#0f2440" flood-opacity=".3"/></filter>
  <circle cx="32" cy="32" r="18" fill="#fff" filter="url(#soft)"/>
  ${line("M26 26L38 38M38 26L26 38", ink, 2.6)}`;

/**
 * The lower oval and the box form the edge, 7 units thick. The lighter top must come last to cover
 * the upper half of the box's front.
 */
const coin = (x: number, y: number) =>
  oval(x, y + 7, 30, 12, orange) + box(x - 30, y, 60, 7, 0, orange) + oval(x, y, 30, 12, sun);

/**
 * Stacked from the bottom up, since each coin covers part of the one below. The upright coin comes
 * after the stack and overlaps it.
 */
const coins = () =>
  coin(42, 92) +
  coin(48, 77) +
  coin(40, 62) +
  disc(78, 42, 31, orange) +
  disc(78, 40, 28, sun) +
  star(78, 40, 14, orange);

/** A block of ice, dark enough in the center for white text. */
const ice = () =>
  shape(
    "M22 14L96 8L113 34L108 104L84 114L14 108L7 82L10 32Z",
    "#2a6fd0",
    'stroke="#2a6fd0" stroke-width="6" stroke-linejoin="round"',
  ) +
  shape("M22 14L96 8L86 24L26 27Z", "#a9d4ff") +
  shape("M22 14L26 27L20 84L7 82L10 32Z", "#6fb1f7") +
  shape("M96 8L113 34L108 104L93 92L86 24Z", "#4f95ea") +
  shape("M20 84L93 92L108 104L84 114L14 108L7 82Z", "#1f5cb5") +
  line("M100 34L99 50M31 20H46", white, 4, 'opacity=".8"');

/** Qo with a magnifying glass, which enlarges the eye behind it. */
const searcher = () =>
  [
    hero({ x: 100, y: 104, r: 82, look: [0.6, 0.1], mood: "happy" }),
    line("M161 132L196 176", deepBlue, 14),
    disc(134, 98, 41, deepBlue),
    disc(134, 98, 32, mist),
    oval(134, 96, 22, 26, white),
    disc(140, 99, 13, night),
    disc(145, 93, 4, white),
    line("M112 86A25 25 0 0 1 121 76", white, 5),
  ].join("");

/** A sentence with one new word, and the plus sign that adds it. */
const newWord = () =>
  [
    hero({ x: 104, y: 80, r: 70, look: [0.2, 0.9], mood: "amazed" }),
    box(24, 124, 160, 78, 14, white, `stroke="${sky}" stroke-width="5"`),
    line("M48 150H78M48 178H132", sky, 11),
    line("M106 150H160", orange, 11),
    disc(182, 196, 20, orange),
    line("M182 187V205M173 196H191", white, 5),
  ].join("");

/**
 * In the completed icon, the black check in the mask cuts a hole into the gray disc, so the check
 * has no color of its own and shows whatever lies behind the icon. The ids of masks and clip paths
 * differ between the entries and have to be unique within a drawing.
 */
export const ICONS: Record<string, Picture> = {
  "icons/email.png": small(
    120,
    24,
    line(
      "M4.5 5H19.5A2 2 0 0 1 21.5 7V17A2 2 0 0 1 19.5 19H4.5A2 2 0 0 1 2.5 17V7A2 2 0 0 1 4.5 5ZM3.2 7L12 13.2L20.8 7",
      gray,
      2,
    ),
  ),
  "icons/lock.png": small(
    120,
    24,
    line(
      "M6.5 10.5H17.5A2 2 0 0 1 19.5 12.5V19A2 2 0 0 1 17.5 21H6.5A2 2 0 0 1 4.5 19V12.5A2 2 0 0 1 6.5 10.5ZM8 10.3V7A4 4 0 0 1 16 7V10.3M12 14.8V16.7",
      gray,
      2,
    ),
  ),
  "icons/x-circle-with-shadow.png": small(276, 64, closeButton()),
  "icons/search-screen-icon.png": small(660, 220, searcher()),
  "icons/no-featured-words.png": small(540, 220, newWord()),
  "icons/progress-completed.png": small(
    96,
    24,
    `<mask id="m"><rect width="24" height="24" fill="#fff"/>${check(12, 12, 10, "#000", 3)}</mask>${disc(12, 12, 11, gray, 'mask="url(#m)"')}`,
  ),
  "icons/progress-run.png": small(
    96,
    24,
    disc(15.8, 3.7, 2.9, gray) +
      line(
        "M13 9L10.5 14.5L14.5 17L13.5 22.3M10.2 15.5L8.5 18.7L3.8 18.8M13 9L8.5 8.6L6 12M13.3 9.2L16 12.3L19.8 12",
        gray,
        2.9,
      ),
  ),
  "icons/coins.png": small(240, 120, coins()),
  "icons/ice.png": small(420, 120, ice()),
  "icons/smile-positive.png": answer("happy", PALETTE.blue),
  "icons/smile-negative.png": answer("sad", "#8ea2bd"),
  "icons/star.png": small(96, 24, star(12, 12.8, 10, gray)),
  "player/tumble-player-icon.png": small(
    96,
    24,
    disc(12, 12, 11.5, white) + disc(12, 12, 8.7, blue),
  ),
  // The learner's picture covers the center, up to 0.65 of the width.
  "background/user-over-circle.png": small(
    240,
    100,
    `<circle cx="50" cy="50" r="46" fill="none" stroke="${blue}" stroke-width="7"/>` +
      disc(50, 50, 37, mist) +
      group(
        "translate(50 50)",
        `<clipPath id="c"><circle r="32.5"/></clipPath>`,
        `<g clip-path="url(#c)">${disc(0, -6, 11, sky)}${oval(0, 30, 22, 20, sky)}</g>`,
      ),
  ),
};
