/*
 * Builds the drawings of furniture, devices, clothes and other belongings as strings of SVG
 * markup, which are fixed once the module is loaded. Most drawings join the results of the shape
 * helpers with +, from back to front, because SVG paints later elements over earlier ones. Where a
 * drawing has to be turned, moved or scaled as a whole, its pieces are wrapped in a group with a
 * transform, and their coordinates then count from the origin of that group. The two clocks share
 * one dial in this way. THINGS spreads HOME after FOOD, so a key that occurred in both would take
 * its drawing from here.
 */
import { box, disc, line, oval, shape } from "../../../../app/assets/draw/shapes";
import { COLORS } from "../colors";

/**
 * Besides being passed to the helpers, blue, night, sun and mist are written directly into stroke
 * and fill attributes, in the dial, the key and the glasses. They therefore have to be strings
 * that SVG accepts as a colour, without quotes of their own. The shades that are given as hex
 * values in the drawings belong to a single object, such as the arms and the seat of the sofa, and
 * do not follow a change in COLORS.
 */
const { blue, deepBlue, night, sky, mist, white, sun, orange, coral, green, purple } = COLORS;
/**
 * These are colours, while the keys of HOME are words, and the two do not interfere. The same goes
 * for the key named box: it does not shadow the imported helper, so the drawings that follow it,
 * such as present and painting, can still call box to paint rectangles. The outline of the ball
 * uses steel in raw markup, as its circle has no fill.
 */
const { leaf, brown, cream, steel, wood, rose } = COLORS;

/**
 * Drawn around the origin, because rotate without a centre turns about (0, 0): the mark at (0,
 * -31) moves to (31, 0) for a turn of 90. The long hand points straight up and the short one to
 * (13, 8), about 122 degrees clockwise from the top, which reads as four o'clock. With their round
 * ends the marks reach 31 + 2.5 = 33.5, inside the clock's face of radius 35. The alarm has a face
 * of 31 and so scales the dial by .9, to about 30.2. The empty join keeps commas out of the
 * markup.
 */
const dial =
  line("M0 0V-19M0 0L13 8", night, 5) +
  [0, 90, 180, 270]
    .map(
      (turn) =>
        `<path d="M0 -31V-27" stroke="${blue}" stroke-width="5" stroke-linecap="round" transform="rotate(${turn})"/>`,
    )
    .join("");

/**
 * Pen, guitar and medicine are drawn straight and then turned by their group, so their inner
 * coordinates may pass the limit of 50 if the turned result does not: the guitar's top left corner
 * (-8, -56) lands near (28, -49) after 38 degrees. Legs, handles and aerials come first where the
 * body must hide their ends, as in alarm, bag and radio. A last argument with opacity lets the
 * colour below show through, which gives the box its darker side and the light its beam. The
 * outline of the ball comes last, to cover the ends of the seams.
 */
export const HOME = {
  phone:
    box(-25, -46, 50, 92, 10, night) +
    box(-19, -36, 38, 68, 3, sky) +
    shape(
      "M-12 -22H12Q14 -22 14 -20V-6Q14 -4 12 -4H-2L-9 4V-4H-12Q-14 -4 -14 -6V-20Q-14 -22 -12 -22Z",
      white,
    ) +
    box(-6, 10, 20, 14, 4, blue) +
    disc(0, 39, 3.5, steel),
  computer:
    box(-36, -34, 72, 50, 6, night) +
    box(-30, -28, 60, 38, 2, sky) +
    shape("M-30 10V0Q-12 -16 4 -2T30 -4V10Z", green) +
    disc(16, -17, 6, sun) +
    shape("M-46 18H46L42 30Q41 32 38 32H-38Q-41 32 -42 30Z", steel) +
    box(-10, 20, 20, 5, 2, white),
  television:
    line("M-14 -46L0 -32L16 -48", steel, 4.5) +
    box(-44, -32, 88, 62, 10, deepBlue) +
    box(-36, -24, 60, 46, 6, sky) +
    shape("M-36 16V8Q-20 -12 -4 4T24 2V16Q24 22 18 22H-30Q-36 22 -36 16Z", green) +
    disc(34, -14, 4, sun) +
    disc(34, 0, 4, white) +
    line("M-24 32L-30 42M24 32L30 42", night, 6),
  camera:
    shape("M-16 -30H16L22 -20H-22Z", night) +
    box(-42, -22, 84, 56, 10, night) +
    disc(0, 6, 22, steel) +
    disc(0, 6, 16, deepBlue) +
    disc(-5, 0, 5, white) +
    disc(31, -12, 4.5, coral),
  radio:
    line("M20 -24L34 -48", steel, 4.5) +
    box(-44, -24, 88, 62, 10, coral) +
    disc(-18, 8, 19, night) +
    disc(-18, 8, 11, steel) +
    box(10, -12, 26, 12, 3, cream) +
    disc(16, 18, 6, white) +
    disc(32, 18, 6, white),
  microphone:
    line("M-24 -8Q-24 22 0 22Q24 22 24 -8M0 22V40M-16 42H16", steel, 6) +
    box(-15, -46, 30, 56, 15, coral) +
    line("M-8 -30H8M-8 -18H8", white, 4, 'opacity=".8"'),
  clock: `${disc(0, 2, 42, deepBlue) + disc(0, 2, 35, white)}<g transform="translate(0 2)">${dial}</g>`,
  alarm:
    disc(-26, -32, 13, coral) +
    disc(26, -32, 13, coral) +
    line("M-22 36L-30 46M22 36L30 46", night, 7) +
    disc(0, 4, 38, coral) +
    disc(0, 4, 31, white) +
    `<g transform="translate(0 4) scale(.9)">${dial}</g>`,
  bed:
    line("M-44 -30V38M44 2V38", brown, 8) +
    box(-44, 8, 88, 20, 4, wood) +
    box(-38, -10, 30, 18, 8, white) +
    shape("M-10 10V-4Q-10 -12 0 -12H34Q44 -12 44 0V14H-10Z", blue) +
    shape("M-10 4H44V14H-10Z", deepBlue),
  chair:
    line("M-18 6L-22 44M20 6L24 44", brown, 7) +
    box(-22, -46, 40, 44, 8, coral) +
    box(-26, -2, 52, 14, 6, orange),
  table:
    line("M-34 -8L-38 42M34 -8L38 42", brown, 8) +
    box(-48, -18, 96, 14, 5, wood) +
    disc(4, -28, 9, coral) +
    box(-6, -24, 20, 7, 2, white),
  sofa:
    line("M-30 30V40M30 30V40", brown, 7) +
    box(-34, -26, 68, 44, 14, purple) +
    box(-46, -6, 20, 38, 10, "#9a46c0") +
    box(26, -6, 20, 38, 10, "#9a46c0") +
    box(-30, 8, 60, 22, 6, "#cb86e6"),
  light:
    line("M0 -8V38", steel, 6) +
    box(-20, 36, 40, 8, 4, steel) +
    shape("M-16 -44H16L32 -6H-32Z", sun) +
    shape("M-32 -2H32L44 34H-44Z", sun, 'opacity=".25"'),
  lightbulb:
    shape("M-28 -14A28 28 0 1 1 28 -14Q26 2 14 12V22H-14V12Q-26 2 -28 -14Z", sun) +
    box(-13, 24, 26, 7, 3, steel) +
    box(-10, 33, 20, 7, 3, steel) +
    line("M-14 -16A15 15 0 0 1 -4 -28", white, 5, 'opacity=".8"'),
  fridge:
    box(-30, -49, 60, 96, 9, steel) +
    box(-26, -45, 52, 88, 6, white) +
    line("M-26 -14H26", steel, 4) +
    line("M-17 -34V-24M-17 -4V16", blue, 5) +
    box(2, 4, 14, 14, 2, sun),
  window:
    box(-38, -42, 76, 84, 5, white) +
    box(-31, -35, 62, 70, 2, sky) +
    disc(14, -16, 9, sun) +
    shape("M-31 35V16Q-10 0 8 16T31 14V35Z", green) +
    line("M0 -36V36M-32 0H32", white, 6),
  door:
    box(-30, -46, 60, 92, 4, brown) +
    box(-24, -40, 48, 86, 3, coral) +
    box(-16, -32, 32, 28, 3, "#e2545a") +
    box(-16, 4, 32, 30, 3, "#e2545a") +
    disc(16, 0, 4.5, sun),
  key:
    `<circle cx="-20" cy="-16" r="17" fill="none" stroke="${sun}" stroke-width="11"/>` +
    line("M-7 -4L34 34M22 23L32 13M33 33L40 25", sun, 9),
  bag:
    line("M-18 -16Q-18 -42 0 -42Q18 -42 18 -16", brown, 7) +
    shape("M-36 -18H36L42 36Q42 43 34 43H-34Q-42 43 -42 36Z", orange) +
    shape("M-36 -18H36L38 4Q0 20 -38 4Z", sun) +
    disc(0, 12, 5, brown),
  suitcase:
    line("M-14 -22V-36H14V-22", night, 6) +
    box(-44, -22, 88, 62, 10, blue) +
    box(-28, -22, 10, 62, 0, deepBlue) +
    box(18, -22, 10, 62, 0, deepBlue) +
    disc(0, 8, 9, white),
  book:
    shape("M0 -24Q-18 -38 -44 -32V28Q-18 22 0 36Z", white) +
    shape("M0 -24Q18 -38 44 -32V28Q18 22 0 36Z", mist) +
    line(
      "M-34 -18Q-20 -20 -10 -12M-34 -4Q-20 -6 -10 2M34 -18Q20 -20 10 -12M34 -4Q20 -6 10 2",
      steel,
      4,
    ) +
    line("M0 -24V36M-44 34Q-18 28 0 42Q18 28 44 34", blue, 6),
  newspaper:
    box(-38, -40, 76, 82, 4, white) +
    box(-30, -32, 60, 12, 2, night) +
    box(-30, -14, 28, 24, 2, sky) +
    line("M8 -12H30M8 -2H30M8 8H30M-28 20H30M-28 30H16", steel, 4),
  letter:
    box(-42, -28, 84, 58, 6, white) +
    shape("M-42 -22Q-42 -28 -36 -28H36Q42 -28 42 -22L0 10Z", mist) +
    line("M-40 -24L0 8L40 -24", steel, 3.5) +
    disc(0, 10, 8, coral),
  pen: `<g transform="rotate(40)">${box(-8, -44, 16, 66, 3, blue)}${box(-8, -44, 16, 12, 3, coral)}${shape("M-8 22H8L0 42Z", cream)}${shape("M-3 34H3L0 42Z", night)}</g>`,
  money:
    box(-44, -26, 88, 50, 6, green) +
    box(-37, -19, 74, 36, 3, "#8fd97f") +
    disc(0, -1, 13, green) +
    disc(24, 24, 17, sun) +
    disc(24, 24, 11, orange),
  umbrella:
    line("M0 -40V30Q0 42 -11 42Q-20 42 -20 32", brown, 6) +
    shape(
      "M-46 4Q-42 -36 0 -38Q42 -36 46 4Q34 -6 23 4Q12 -6 0 4Q-12 -6 -23 4Q-34 -6 -46 4Z",
      coral,
    ) +
    shape("M-23 4Q-20 -30 0 -38Q20 -30 23 4Q12 -6 0 4Q-12 -6 -23 4Z", rose),
  jacket:
    shape(
      "M-16 -38L-40 -24L-48 26L-34 30L-28 -2V42H28V-2L34 30L48 26L40 -24L16 -38Q0 -26 -16 -38Z",
      blue,
    ) +
    line("M0 -30V42", white, 4) +
    shape("M-16 -38L0 -14L16 -38Q0 -28 -16 -38Z", deepBlue) +
    line("M-20 20H-10M10 20H20", deepBlue, 5),
  shirt:
    shape("M-18 -36L-46 -18L-36 4L-26 -2V40H26V-2L36 4L46 -18L18 -36Q0 -20 -18 -36Z", green) +
    line("M-26 10H26M-26 24H26", white, 6),
  dress:
    shape("M-14 -44L-10 -20L-6 -10L-36 40Q0 50 36 40L6 -10L10 -20L14 -44L6 -32H-6Z", purple) +
    line("M-8 -10H8", sun, 6),
  shoe:
    shape("M-44 -22H-18Q-8 -2 20 2Q44 6 44 24H-44Z", coral) +
    box(-46, 22, 92, 11, 5, white) +
    line("M-10 -8L-2 -14M0 0L8 -7", white, 4.5),
  hat:
    oval(0, 20, 48, 12, brown) +
    shape("M-28 18Q-30 -30 0 -26Q30 -30 28 18Q0 28 -28 18Z", wood) +
    shape("M-28 8Q0 18 28 8V18Q0 28 -28 18Z", coral),
  glasses:
    `<circle cx="-21" cy="4" r="17" fill="${mist}" stroke="${night}" stroke-width="7"/><circle cx="21" cy="4" r="17" fill="${mist}" stroke="${night}" stroke-width="7"/>` +
    line("M-5 0Q0 -5 5 0M-38 0L-46 -10M38 0L46 -10", night, 6),
  box:
    shape("M-38 -10L0 -26L38 -10V26L0 42L-38 26Z", wood) +
    shape("M0 6L38 -10V26L0 42Z", brown, 'opacity=".5"') +
    shape("M-38 -10L0 6L38 -10L0 -26Z", "#e0ab78"),
  present:
    box(-34, -10, 68, 50, 5, coral) +
    box(-40, -20, 80, 16, 4, "#e2545a") +
    box(-7, -20, 14, 60, 0, sun) +
    line("M0 -20Q-28 -24 -20 -40Q-8 -46 0 -20Q8 -46 20 -40Q28 -24 0 -20", sun, 6),
  painting:
    box(-46, -38, 92, 76, 4, orange) +
    box(-37, -29, 74, 58, 2, sky) +
    disc(18, -12, 9, sun) +
    shape("M-37 29V10Q-18 -16 2 8T37 4V29Z", green),
  guitar: `<g transform="rotate(38)">${box(-5, -52, 10, 50, 2, brown)}${box(-8, -56, 16, 12, 3, night)}${disc(0, 8, 17, orange)}${disc(0, 28, 23, orange)}${disc(0, 14, 8, night)}${box(-10, 34, 20, 5, 2, night)}${line("M0 -44V34", white, 2)}</g>`,
  ball:
    disc(0, 0, 38, white) +
    shape("M0 -15L15 -4L9 13H-9L-15 -4Z", night) +
    line("M0 -15V-37M15 -4L36 -11M9 13L22 31M-9 13L-22 31M-15 -4L-36 -11", night, 4.5) +
    `<circle r="38" fill="none" stroke="${steel}" stroke-width="3"/>`,
  medicine: `<g transform="rotate(-40)">${box(-38, -16, 76, 32, 16, white)}${shape("M0 -16H22A16 16 0 0 1 22 16H0Z", coral)}${line("M-22 -7H-6", mist, 5)}</g>`,
  plant:
    disc(-16, -20, 15, green) +
    disc(16, -20, 15, green) +
    disc(0, -32, 16, leaf) +
    line("M0 14V-20", leaf, 5) +
    shape("M-22 10H22L16 44H-16Z", coral),
  bath:
    box(-46, 0, 92, 12, 6, white) +
    shape("M-40 10H40Q38 38 20 38H-20Q-38 38 -40 10Z", steel) +
    disc(-18, -8, 10, white) +
    disc(0, -14, 12, sky) +
    disc(16, -6, 9, white) +
    line("M34 0V-30Q34 -38 26 -38Q20 -38 20 -30", steel, 5),
};
