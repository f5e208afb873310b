/*
 * Builds the drawings of animals, parts of the body and a leaf as SVG markup, again by joining
 * pieces from back to front. Faces are symmetrical about x 0 where they look straight ahead, which
 * lets cat, dog, cow and mouse share one function for their eyes. Animals seen from the side place
 * a single eye themselves.
 */
import { box, disc, line, oval, shape } from "../../../../app/assets/draw/shapes";
import { COLORS } from "../colors";

/**
 * The cat also writes orange into a stroke attribute, so this value has to be a plain SVG colour.
 * The outline must have the same colour as the fill to merge with it.
 */
const { blue, deepBlue, night, white, sun, orange, coral, green } = COLORS;
/**
 * Skin is painted with crust throughout, so a change of that colour affects hand, ear, nose and
 * foot as well as the head of the dog.
 */
const { brown, cream, rose, steel, wood, crust } = COLORS;

/**
 * The gap is measured from the middle to each eye, so it is half the distance between them: the
 * mouse passes 11, and its eyes are 22 apart. Call it after the head has been painted, or the head
 * covers the eyes.
 */
const eyes = (x: number, y: number, gap: number, size = 4.5) =>
  disc(x - gap, y, size, night) + disc(x + gap, y, size, night);

/**
 * The fingers of the hand are strokes 13 wide whose centres are 14 or 15 apart, so only 1 or 2
 * units separate them, and wider strokes would merge. The palm has the same colour and joins them.
 * The cat's head has an outline of 4 with round joins, which softens the tips of the ears and adds
 * 2 units on each side. The lid of the eye is drawn last and repeats the upper curve of the white,
 * so both must change together.
 */
export const LIVING = {
  cat:
    shape(
      "M-34 -6L-36 -42L-12 -28H12L36 -42L34 -6Z",
      orange,
      `stroke="${orange}" stroke-width="4" stroke-linejoin="round"`,
    ) +
    oval(0, 6, 39, 33, orange) +
    shape("M-29 -20L-30 -33L-19 -26ZM29 -20L30 -33L19 -26Z", rose) +
    line("M0 -24V-14M-10 -23L-8 -15M10 -23L8 -15", brown, 4) +
    oval(0, 20, 17, 12, cream) +
    eyes(0, 2, 15, 5.5) +
    shape("M-5 12H5L0 18Z", coral) +
    line(
      "M0 18Q-4 25 -9 22M0 18Q4 25 9 22M-24 14L-42 10M-24 20L-41 22M24 14L42 10M24 20L41 22",
      night,
      2.8,
    ),
  dog:
    disc(0, 0, 34, crust) +
    oval(-32, 2, 13, 26, brown) +
    oval(32, 2, 13, 26, brown) +
    oval(0, 16, 19, 15, cream) +
    eyes(0, -6, 13, 5.5) +
    oval(0, 9, 8, 5.5, night) +
    line("M0 14V20M0 20Q-6 26 -10 21M0 20Q6 26 10 21", night, 3) +
    shape("M-6 24H6V32Q0 40 -6 32Z", coral),
  bird:
    line("M-6 30V44M8 30V44", orange, 4.5) +
    shape("M-46 -4L-20 2L-24 20Z", deepBlue) +
    oval(0, 6, 30, 27, blue) +
    disc(18, -16, 19, blue) +
    shape("M34 -18L50 -12L34 -7Z", sun) +
    disc(22, -19, 5, white) +
    disc(23, -19, 3, night) +
    shape("M-18 2Q0 -4 12 8Q0 26 -14 18Z", deepBlue),
  fish:
    shape("M22 0L46 -22V22Z", orange) +
    shape("M-44 0Q-18 -34 26 -4V4Q-18 34 -44 0Z", coral) +
    shape("M-6 -19Q8 -34 18 -12Z", orange) +
    disc(-25, -5, 6, white) +
    disc(-26, -5, 3.5, night) +
    line("M-10 -12Q-2 0 -10 12", white, 4, 'opacity=".7"'),
  horse:
    shape("M-14 -44L-4 -34Q26 -30 28 8L34 44H-8Q2 22 -10 12L-30 18Q-42 12 -38 2L-18 -26Z", wood) +
    shape("M-4 -36Q34 -40 38 30L28 20Q30 -14 -4 -28Z", brown) +
    disc(-10, -14, 4.5, night) +
    disc(-33, 6, 2.5, night),
  cow:
    line("M-22 -32Q-34 -34 -32 -46M22 -32Q34 -34 32 -46", steel, 6) +
    oval(-38, -16, 13, 8, white) +
    oval(38, -16, 13, 8, white) +
    box(-28, -36, 56, 66, 24, white) +
    shape("M-28 -10Q-28 -36 -4 -36Q0 -12 -28 -6Z", night) +
    oval(0, 26, 28, 16, rose) +
    eyes(0, -8, 14) +
    disc(-9, 25, 3.5, coral) +
    disc(9, 25, 3.5, coral),
  chicken:
    line("M-6 30V44M8 30V44", orange, 4.5) +
    shape("M-38 -18Q-40 32 2 32Q34 30 30 -14Q28 -34 14 -34Q2 -32 0 -12Q-18 4 -38 -18Z", white) +
    disc(8, -38, 5.5, coral) +
    disc(16, -40, 5.5, coral) +
    disc(17, -22, 3.5, night) +
    shape("M28 -24L42 -18L29 -14Z", sun) +
    disc(28, -8, 5, coral) +
    line("M-14 8Q-2 20 10 8", steel, 4.5),
  mouse:
    disc(-25, -24, 18, steel) +
    disc(25, -24, 18, steel) +
    disc(-25, -24, 10, rose) +
    disc(25, -24, 10, rose) +
    oval(0, 8, 30, 28, steel) +
    eyes(0, 2, 11) +
    disc(0, 18, 5.5, coral) +
    line("M-14 18L-34 14M-14 22L-32 26M14 18L34 14M14 22L32 26", night, 2.5),
  hand:
    line("M-22 6V-22M-8 -2V-36M7 -2V-36M21 4V-24M-26 14L-38 0", crust, 13) +
    box(-29, -4, 57, 46, 18, crust),
  eye:
    shape("M-46 0Q0 -46 46 0Q0 46 -46 0Z", white) +
    disc(0, 0, 20, blue) +
    disc(0, 0, 11, night) +
    disc(-6, -7, 5, white) +
    line("M-46 0Q0 -46 46 0", night, 6),
  ear:
    shape("M-18 -6Q-22 -44 8 -42Q38 -38 28 -4Q22 8 18 16Q12 42 -6 40Q-18 36 -14 20Z", crust) +
    line("M-4 -8Q-4 -28 8 -28Q20 -24 14 -8Q4 0 4 10Q2 20 -4 18", brown, 5.5),
  nose:
    shape("M-8 -42Q-6 0 -24 14Q-32 32 -14 34Q0 40 14 34Q32 32 24 14Q6 0 8 -42Z", crust) +
    oval(-11, 26, 6, 4, brown) +
    oval(11, 26, 6, 4, brown),
  mouth:
    shape("M-44 -4Q-20 -30 0 -16Q20 -30 44 -4Q22 34 0 34Q-22 34 -44 -4Z", coral) +
    shape("M-32 -3Q0 -10 32 -3Q16 18 0 18Q-16 18 -32 -3Z", night) +
    shape("M-24 -5Q0 -10 24 -5L18 2H-18Z", white),
  foot:
    shape(
      "M-14 -44H12Q10 -10 24 4Q40 14 40 28Q40 36 30 36H-10Q-26 36 -22 16Q-12 -10 -14 -44Z",
      crust,
    ) + line("M34 22V28M25 24V30", brown, 3.5),
  heart:
    shape(
      "M0 40C-58 4 -44 -36 -20 -34C-7 -33 0 -22 0 -14C0 -22 7 -33 20 -34C44 -36 58 4 0 40Z",
      coral,
    ) + line("M-29 -8Q-28 -20 -18 -22", white, 5.5, 'opacity=".7"'),
  tooth:
    shape(
      "M-30 -20Q-28 -42 0 -34Q28 -42 30 -20Q30 0 20 12Q18 42 10 42Q4 40 0 16Q-4 40 -10 42Q-18 42 -20 12Q-30 0 -30 -20Z",
      white,
    ) + line("M-18 -16Q-18 -26 -9 -27", steel, 4.5),
  leaf: shape("M-36 36Q-44 -34 38 -38Q42 34 -26 30Z", green) + line("M-40 42L14 -14", brown, 4.5),
};
