/*
 * Builds a second table of SVG drawings as plain strings, using the same conventions throughout:
 * the point 0,0 is the middle, and the artwork reaches roughly 48 units to each side. An entry is
 * a sum of pieces, painted in the order in which they are joined, so moving a term changes what is
 * hidden. Many entries depend on this to conceal the ends of handles, stems and beams under a
 * larger piece. Raw markup appears where a piece needs a rotation or an unfilled circle. The
 * strings are made once, on loading, and the table is read-only for the type checker.
 */
import { box, disc, line, oval, shape } from "../../../../app/assets/draw/shapes";
import { COLORS } from "../colors";

/**
 * These names cover most fills, but some entries also contain shades written as hex codes, which
 * do not follow a change of the palette. The box of the ballot is purple, for example, while its
 * upper edge has a fixed lighter shade that was matched to it by hand. The elephant's head and
 * trunk repeat one such code: the trunk is a thick line laid over the head, and it merges with it
 * only while both codes are equal. The strawberry's seeds share one oval size and differ only in
 * position; the zero defaults there apply only to a missing coordinate, and all six pairs have
 * both.
 */
const { blue, deepBlue, night, sky, mist, white, sun, orange, coral, green, purple } = COLORS;
/**
 * Some positions in the entries below depend on each other. The teapot's handle starts at 24,-4,
 * about 28 units from the middle of the body at 0,10, so the body of radius 30, drawn later,
 * covers the joint. The torch's beam begins at x 6 and its head ends at x 8, which hides the
 * beam's narrow end. The film's clapper turns by -12 degrees about -40,-18, close to the board's
 * upper left corner, so it opens on the right. The two curtains are mirror images: a change to one
 * needs the same change with negated x in the other.
 */
const { leaf, brown, crust, cream, steel, rose, wine, wood } = COLORS;

/** Things that appear in the sample stories. */
export const STORIES = {
  trumpet:
    shape("M18 -14Q34 -18 46 -34V26Q34 10 18 6Z", sun) +
    line("M-44 -4H24", sun, 9) +
    line("M-22 -4Q-36 26 -4 26H4Q26 26 14 -4", orange, 7) +
    line("M-10 -10V-24M2 -10V-24M14 -10V-24", steel, 6) +
    oval(-45, -4, 4, 8, orange),
  yoghurt:
    line("M8 -22L32 -48", steel, 7) +
    shape("M-28 -20H28L20 40Q19 44 15 44H-15Q-19 44 -20 40Z", white) +
    box(-33, -28, 66, 10, 4, mist) +
    shape("M-26 -4H26L22 26H-22Z", rose) +
    shape("M0 22Q-14 10 -9 2Q0 -4 9 2Q14 10 0 22Z", coral) +
    disc(-3, 8, 1.6, sun) +
    disc(4, 11, 1.6, sun),
  strawberry:
    shape("M0 44Q-44 6 -30 -16Q-14 -30 0 -20Q14 -30 30 -16Q44 6 0 44Z", coral) +
    shape("M0 -18L-26 -26L-10 -32L0 -44L10 -32L26 -26Z", green) +
    [
      [-16, -2],
      [0, 4],
      [16, -2],
      [-8, 16],
      [8, 16],
      [0, 29],
    ]
      .map(([x = 0, y = 0]) => oval(x, y, 2.2, 3.4, sun))
      .join(""),
  onion:
    line("M-8 -28L-14 -46M0 -28V-48M8 -28L14 -46", leaf, 5) +
    shape(
      "M0 -34Q8 -20 26 -12Q46 2 34 24Q22 40 0 40Q-22 40 -34 24Q-46 2 -26 -12Q-8 -20 0 -34Z",
      "#e0a13c",
    ) +
    line("M-6 -18Q-30 10 -12 36M6 -18Q30 10 12 36", crust, 4),
  potato:
    shape("M-40 6Q-40 -26 -6 -28Q20 -38 36 -14Q48 12 26 28Q0 42 -24 32Q-40 26 -40 6Z", crust) +
    disc(-14, -8, 3, brown) +
    disc(12, 4, 3, brown) +
    disc(-10, 18, 3, brown) +
    disc(22, -12, 3, brown),
  omelette:
    oval(0, 14, 48, 18, white) +
    shape("M-38 -2V10Q0 32 38 10V-2Z", orange) +
    oval(0, -2, 38, 14, sun) +
    shape("M0 -2L38 -2Q36 8 20 10Z", orange) +
    line("M-20 -4L-12 -2M-4 4L4 5M-2 -9L6 -8", crust, 4),
  avocado:
    shape("M0 -44Q18 -40 22 -14Q40 16 22 34Q0 50 -22 34Q-40 16 -22 -14Q-18 -40 0 -44Z", leaf) +
    shape("M0 -35Q12 -32 15 -10Q31 14 16 28Q0 39 -16 28Q-31 14 -15 -10Q-12 -32 0 -35Z", "#dff0a0") +
    disc(0, 14, 13, brown) +
    disc(-4, 10, 3.5, wood),
  teapot:
    line("M24 -4Q46 -8 44 10Q42 24 22 22", blue, 8) +
    shape("M-26 18Q-40 10 -46 -12H-36Q-32 0 -22 2Z", blue) +
    disc(0, 10, 30, blue) +
    shape("M-18 -16Q0 -30 18 -16Z", deepBlue) +
    disc(0, -27, 6, sun) +
    oval(0, 40, 20, 5, deepBlue) +
    disc(-4, 12, 9, white),
  coffeemachine:
    box(-34, -46, 68, 88, 9, night) +
    box(-26, -38, 52, 20, 5, steel) +
    disc(-14, -28, 5, coral) +
    disc(0, -28, 5, green) +
    disc(14, -28, 5, sun) +
    box(-26, -10, 52, 40, 4, "#31528c") +
    shape("M-10 -10H10L6 -2H-6Z", steel) +
    line("M0 0V6", brown, 4) +
    shape("M-14 8H12V20Q12 28 4 28H-6Q-14 28 -14 20Z", white) +
    line("M13 12Q21 13 19 19Q17 23 12 22", white, 4) +
    box(-38, 36, 76, 10, 4, steel),
  socks:
    shape("M-34 -40H-10V4Q-10 12 -2 16L8 22Q14 34 2 36H-14Q-34 34 -34 14Z", coral) +
    box(-36, -42, 28, 10, 4, white) +
    shape("M4 -34H28V8Q28 16 36 20L44 26Q48 38 38 40H22Q4 38 4 20Z", blue) +
    box(2, -36, 28, 10, 4, white),
  scissors:
    line("M-22 -44L14 16M22 -44L-14 16", steel, 9) +
    `<circle cx="-20" cy="28" r="13" fill="none" stroke="${coral}" stroke-width="8"/><circle cx="20" cy="28" r="13" fill="none" stroke="${coral}" stroke-width="8"/>` +
    disc(0, -7, 4, night),
  pyjamas:
    shape("M-16 -42L-40 -28L-34 -8L-24 -12V12H24V-12L34 -8L40 -28L16 -42Q0 -30 -16 -42Z", sky) +
    shape("M-22 14H22L26 46H6L0 26L-6 46H-26Z", blue) +
    disc(-10, -14, 4, white) +
    disc(10, -20, 4, white) +
    disc(2, 0, 4, white),
  stairs:
    shape("M-46 42V22H-22V2H2V-18H26V-38H46V42Z", wood) +
    line("M-46 22H-22V2H2V-18H26V-38H46", brown, 5),
  curtain:
    line("M-46 -40H46", brown, 6) +
    box(-36, -34, 72, 74, 0, sky) +
    shape("M-42 -38H0Q-4 4 -34 8L-30 44H-42Z", coral) +
    shape("M42 -38H0Q4 4 34 8L30 44H42Z", coral) +
    line("M-40 8H-31M40 8H31", sun, 6),
  torch:
    shape("M6 -24L46 -44V38L6 18Z", sun, 'opacity=".45"') +
    box(-46, -10, 38, 16, 5, night) +
    shape("M-10 -10L8 -24V18L-10 6Z", coral) +
    disc(-28, -2, 4, sun),
  bin:
    line("M-12 -34V-42H12V-34", steel, 6) +
    box(-34, -34, 68, 10, 4, deepBlue) +
    shape("M-28 -20H28L22 40Q21 44 17 44H-17Q-21 44 -22 40Z", blue) +
    line("M-12 -8L-9 32M0 -8V32M12 -8L9 32", mist, 5),
  chess:
    box(-24, 32, 48, 11, 4, night) +
    shape("M-16 32Q-8 6 -10 -6H10Q8 6 16 32Z", night) +
    oval(0, -7, 17, 5, night) +
    disc(0, -24, 14, night) +
    line("M-6 -28Q-4 -33 1 -34", white, 4, 'opacity=".5"'),
  film:
    `<g transform="rotate(-12 -40 -18)">${box(-42, -34, 84, 15, 3, night)}${shape("M-34 -34H-20L-28 -19H-42ZM-6 -34H8L0 -19H-14ZM22 -34H36L28 -19H14Z", white)}</g>` +
    box(-42, -16, 84, 56, 5, night) +
    shape("M-8 -2L16 12L-8 26Z", sun),
  island:
    oval(0, 32, 48, 13, blue) +
    shape("M-34 32Q0 6 34 32Z", "#ffe2a0") +
    line("M2 22Q10 0 -2 -20", brown, 7) +
    shape(
      "M-2 -20Q-24 -44 -42 -16Q-24 -24 -2 -20Q-14 -8 -22 6Q-2 -4 -2 -20Q14 -8 28 4Q24 -16 -2 -20Q20 -28 38 -14Q24 -44 -2 -20Z",
      green,
    ),
  fireengine:
    box(-46, -18, 60, 42, 4, coral) +
    shape("M14 -18H34L46 2V24H14Z", "#e2545a") +
    shape("M20 -12H32L40 2H20Z", sky) +
    line("M-44 -28H8M-36 -34V-22M-20 -34V-22M-4 -34V-22", steel, 5) +
    disc(24, -24, 6, blue) +
    disc(-26, 26, 11, night) +
    disc(28, 26, 11, night) +
    disc(-26, 26, 5, steel) +
    disc(28, 26, 5, steel),
  duck:
    shape("M-46 2Q-20 10 4 -4Q44 -6 38 20Q30 40 -4 38Q-40 36 -46 2Z", sun) +
    disc(20, -20, 19, sun) +
    shape("M36 -22Q52 -20 50 -12Q42 -8 34 -12Z", orange) +
    disc(25, -24, 3.8, night) +
    shape("M-22 12Q0 4 16 14Q4 32 -14 26Z", orange),
  elephant:
    oval(-32, -8, 19, 27, steel) +
    oval(32, -8, 19, 27, steel) +
    oval(-32, -6, 11, 18, rose) +
    oval(32, -6, 11, 18, rose) +
    disc(0, -10, 27, "#9db1d1") +
    line("M0 2V26Q0 40 14 38", "#9db1d1", 15) +
    disc(-11, -12, 4.5, night) +
    disc(11, -12, 4.5, night) +
    line("M-13 10L-18 22M13 10L18 20", white, 6),
  monkey:
    disc(-34, -4, 13, brown) +
    disc(34, -4, 13, brown) +
    disc(-34, -4, 7, crust) +
    disc(34, -4, 7, crust) +
    disc(0, -2, 34, brown) +
    shape(
      "M0 -18Q10 -28 20 -18Q30 -4 18 6Q26 26 0 28Q-26 26 -18 6Q-30 -4 -20 -18Q-10 -28 0 -18Z",
      crust,
    ) +
    disc(-10, -6, 4.5, night) +
    disc(10, -6, 4.5, night) +
    line("M-12 14Q0 24 12 14", brown, 4) +
    disc(-3, 6, 1.8, brown) +
    disc(3, 6, 1.8, brown),
  crown:
    shape(
      "M-40 26L-46 -22L-20 -2L0 -36L20 -2L46 -22L40 26Z",
      sun,
      `stroke="${sun}" stroke-width="4" stroke-linejoin="round"`,
    ) +
    box(-40, 24, 80, 12, 4, orange) +
    disc(0, 8, 6, coral) +
    disc(-24, 10, 5, blue) +
    disc(24, 10, 5, green),
  oak:
    line("M0 46V-10M0 10L-18 -6M0 2L18 -12", brown, 10) +
    disc(-26, -10, 19, leaf) +
    disc(26, -12, 19, leaf) +
    disc(0, -28, 22, green) +
    disc(-14, -16, 16, green) +
    disc(14, -18, 15, green) +
    disc(-18, -4, 3.5, crust) +
    disc(20, -22, 3.5, crust),
  ballot:
    box(-36, -4, 72, 46, 6, purple) +
    box(-20, -10, 40, 8, 3, night) +
    `<g transform="rotate(-8)">${box(-14, -46, 30, 38, 3, white)}${line("M-6 -30L0 -24L10 -36", green, 5)}</g>` +
    box(-36, -4, 72, 10, 4, "#9a46c0"),
  kiss:
    shape("M-42 -2Q-22 -26 0 -12Q22 -26 42 -2Q24 28 0 28Q-24 28 -42 -2Z", wine) +
    line("M-38 -2Q-16 6 0 0Q16 6 38 -2", cream, 4),
} as const;
