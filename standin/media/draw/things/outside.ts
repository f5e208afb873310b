/*
 * Builds a table of small SVG drawings, each one a string of markup joined from simple pieces.
 * They are laid out around the point 0,0 and reach roughly 48 units to each side, so a caller can
 * shift and scale one like another. SVG paints in document order, so the order of the + terms is
 * the stacking order: what comes later covers what came before. The local helpers return the same
 * kind of string as the imported ones, so both can be joined freely. The whole table is computed
 * once, when the module loads.
 */
import { box, disc, line, note, shape, star } from "../../../../app/assets/draw/shapes";
import { COLORS } from "../colors";

/**
 * The name sun is also a key of the table below: inside a value it is the palette colour, while
 * OUTSIDE.sun is the finished drawing. Object keys create no variables, so the two don't clash. In
 * the same way, the entries star and cloud call the functions of those names.
 */
const { blue, deepBlue, night, sky, mist, white, sun, orange, coral, green, purple } = COLORS;
const { leaf, brown, cream, steel, wood } = COLORS;

/**
 * Three discs give the bumps, and the box fills the gaps between them and makes the base flat: the
 * outer discs end at 2 + 15 and 3 + 14, both 17, which is also the lower edge of the box. One
 * colour for all four hides the overlaps. The shift comes before the scaling, so x and y are not
 * multiplied by the size.
 */
const cloud = (x: number, y: number, size: number, color: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${disc(-18, 2, 15, color)}${disc(2, -8, 20, color)}${disc(22, 3, 14, color)}${box(-30, 0, 62, 17, 8.5, color)}</g>`;

/**
 * The hub must come second, or the dark tyre would hide it. It grows with the wheel: a radius of
 * 12 gives a hub of 5.4.
 */
const wheel = (x: number, y: number, r: number) =>
  disc(x, y, r, night) + disc(x, y, r * 0.45, steel);

/**
 * Each ray is drawn pointing straight up and then turned about 0,0 in steps of 45 degrees, so
 * eight fill the circle. The drawing must therefore be centred there. For the sun, the rays run
 * from 33 to 42, and their round ends add 3.5, which leaves a gap of 4.5 around the disc of radius
 * 25.
 */
const rays = (r: number, length: number, color: string) =>
  Array.from(
    { length: 8 },
    (_, i) =>
      `<path d="M0 ${-r}V${-r - length}" stroke="${color}" stroke-width="7" stroke-linecap="round" transform="rotate(${i * 45})"/>`,
  ).join("");

export const OUTSIDE = {
  sun: rays(33, 9, orange) + disc(0, 0, 25, sun),
  moon: shape("M14 -40A42 42 0 1 0 40 18A34 34 0 0 1 14 -40Z", sun),
  star: star(0, 2, 40, sun),
  cloud: cloud(0, 2, 1.35, white),
  rain:
    line("M-20 16L-26 30M0 18L-6 34M20 16L14 30M-8 36L-12 45M14 38L10 46", blue, 5.5) +
    cloud(0, -14, 1.2, steel),
  snow: line(
    "M0 -42V42M-36 -21L36 21M-36 21L36 -21M-9 -36L0 -27L9 -36M-9 36L0 27L9 36M-36 -8L-25 -15L-27 -27M36 8L25 15L27 27M-36 8L-25 15L-27 27M36 -8L25 -15L27 -27",
    blue,
    5.5,
  ),
  wind: line(
    "M-42 -12H14Q28 -12 28 -24Q28 -34 18 -34Q10 -34 10 -26M-42 4H34Q46 4 46 16Q46 26 36 26Q28 26 28 20M-30 20H4Q14 20 14 30Q14 38 6 38",
    sky,
    6.5,
  ),
  fire:
    shape(
      "M0 -46Q34 -14 28 14Q26 42 0 42Q-28 42 -28 12Q-28 -4 -14 -18Q-10 -6 -4 -6Q4 -22 0 -46Z",
      orange,
    ) + shape("M2 -6Q18 12 14 24Q10 40 0 40Q-14 38 -13 22Q-12 14 -6 8Q0 14 2 -6Z", sun),
  tree:
    box(-7, 10, 14, 36, 3, brown) +
    disc(-18, -2, 21, green) +
    disc(18, -2, 21, green) +
    disc(0, -20, 25, leaf),
  flower:
    line("M0 0V44M0 30Q14 28 20 16", leaf, 6) +
    [0, 72, 144, 216, 288]
      .map(
        (turn) =>
          `<circle cx="0" cy="-30" r="13" fill="${coral}" transform="rotate(${turn} 0 -12)"/>`,
      )
      .join("") +
    disc(0, -12, 11, sun),
  mountain:
    shape("M-48 36L-10 -32L12 8L22 -8L48 36Z", deepBlue) +
    shape("M-10 -32L-22 -10L-12 -14L-4 -6L3 -9Z", white) +
    shape("M22 -8L14 5L22 2L30 6Z", white),
  sea:
    disc(18, -18, 16, sun) +
    shape("M-48 -2Q-36 -14 -24 -2T0 -2T24 -2T48 -2V40H-48Z", blue) +
    shape("M-48 18Q-36 8 -24 18T0 18T24 18T48 18V40H-48Z", deepBlue),
  house:
    shape("M-34 -6H34V40H-34Z", cream) +
    shape(
      "M-46 -2L0 -42L46 -2Z",
      coral,
      `stroke="${coral}" stroke-width="5" stroke-linejoin="round"`,
    ) +
    box(-8, 12, 18, 28, 2, brown) +
    box(-26, 8, 12, 12, 2, sky) +
    box(16, 8, 12, 12, 2, sky),
  car:
    shape("M-26 -6L-16 -26H14L28 -6Z", sky) +
    line("M-26 -6L-16 -26H14L28 -6M0 -26V-6", coral, 6) +
    shape("M-46 10Q-46 -6 -32 -6H32Q46 -4 46 12V20H-46Z", coral) +
    wheel(-24, 21, 12) +
    wheel(24, 21, 12) +
    disc(42, 6, 4, sun),
  bus:
    box(-46, -30, 92, 54, 9, sun) +
    box(-39, -22, 22, 20, 3, sky) +
    box(-13, -22, 22, 20, 3, sky) +
    box(14, -22, 24, 38, 3, sky) +
    box(-46, 8, 56, 6, 0, orange) +
    wheel(-24, 26, 11) +
    wheel(22, 26, 11),
  train:
    box(-30, -42, 60, 70, 14, blue) +
    box(-22, -32, 44, 26, 5, mist) +
    disc(-16, 12, 6, sun) +
    disc(16, 12, 6, sun) +
    box(-10, -2, 20, 6, 3, white) +
    line("M-22 30L-32 46M22 30L32 46M-26 38H26", night, 5),
  plane: `<g transform="rotate(-28)">${shape("M-6 -8L-26 -40H-14L14 -8Z", steel)}${shape("M-44 -4Q-46 -24 -40 -24L-30 -8H34Q46 -6 46 0Q46 8 34 8H-34Q-42 6 -44 -4Z", white)}${shape("M-8 2L-28 36H-14L16 4Z", blue)}${disc(30, -2, 4, sky)}${disc(16, -2, 3, blue)}${disc(4, -2, 3, blue)}</g>`,
  boat:
    line("M0 16V-44", brown, 5.5) +
    shape("M5 -42Q38 -20 36 8H5Z", white) +
    shape("M-5 -34V8H-30Q-24 -20 -5 -34Z", coral) +
    shape("M-44 14H44L32 36H-32Z", brown) +
    line("M-46 42Q-34 34 -22 42T2 42T26 42T46 42", blue, 5.5),
  bicycle:
    `<circle cx="-25" cy="16" r="18" fill="none" stroke="${night}" stroke-width="5"/><circle cx="25" cy="16" r="18" fill="none" stroke="${night}" stroke-width="5"/>` +
    line(
      "M-25 16L-10 -14H16L0 16ZM0 16L-14 -22M16 -14L25 16M16 -14L12 -28H24M-22 -23H-6",
      coral,
      5,
    ),
  ticket: `<g transform="rotate(-14)">${shape("M-44 -22H44V-8A8 8 0 0 0 44 8V22H-44V8A8 8 0 0 0 -44 -8Z", sun)}${line("M20 -16V16", white, 4, 'stroke-dasharray="1 8"')}${star(-12, 0, 12, white)}</g>`,
  map:
    shape("M-44 -28L-15 -38V30L-44 40Z", green) +
    shape("M-15 -38L15 -28V40L-15 30Z", "#8fd97f") +
    shape("M15 -28L44 -38V30L15 40Z", green) +
    line("M-34 20Q-16 -10 4 6T32 -16", white, 5, 'stroke-dasharray="1 10"') +
    disc(30, -18, 8, coral),
  music: note(-14, 26, 34, purple) + note(20, 34, 26, blue),
  street:
    shape("M-48 44L-12 -30H12L48 44Z", night) +
    line("M0 -20V-14M0 -2V8M0 22V38", white, 5) +
    box(-48, -34, 28, 30, 2, coral) +
    box(22, -38, 26, 34, 2, sky),
  bridge:
    line("M-46 14Q0 -46 46 14", coral, 7) +
    line("M-46 14H46M-24 14V-8M0 14V-16M24 14V-8", coral, 6) +
    line("M-46 34Q-34 26 -22 34T2 34T26 34T46 34", blue, 6),
  garden:
    box(-46, 8, 92, 34, 8, green) +
    disc(-26, -10, 13, coral) +
    disc(0, -22, 14, sun) +
    disc(26, -10, 13, purple) +
    line("M-26 2V20M0 -8V20M26 2V20", leaf, 5) +
    disc(-26, -10, 5, white) +
    disc(0, -22, 5, white) +
    disc(26, -10, 5, white),
  bench:
    box(-44, -18, 88, 10, 4, wood) +
    box(-44, -4, 88, 10, 4, wood) +
    box(-46, 10, 92, 10, 4, wood) +
    line("M-32 -18V40M32 -18V40", night, 6),
};
