/*
 * Builds the drawings of food, drink and tableware as strings of SVG markup, once, when the module
 * is loaded. The helpers return pieces of markup that are joined with +, and SVG paints in
 * document order, so a later piece covers the earlier ones. The local functions hold the parts
 * that several drawings share, such as the vessel of cup, coffee and tea. The finished strings are
 * merged into THINGS, where the key of a drawing is also the English word that finds it.
 */
import { box, disc, line, oval, shape } from "../../../../app/assets/draw/shapes";
import { COLORS } from "../colors";

/**
 * The name orange is a colour in this module, although FOOD has a drawing under the same key.
 * Property keys do not shadow variables, so orange inside a drawing still means the colour.
 */
const { blue, deepBlue, sky, mist, white, sun, orange, coral, green, ink } = COLORS;
/**
 * The same holds for wine. Here steel and paper are also written straight into the fill attributes
 * of the spoon, so they must be plain SVG colour values.
 */
const { leaf, brown, crust, cream, paper, steel, rose, wine, wood } = COLORS;

/**
 * Two wisps that start at y -26, just above the rim of the mug, whose top is at -16 - 8 = -24. T
 * mirrors the previous control point, so the left wisp bends towards x -20 first and then towards
 * -8. The soup uses the same wisps.
 */
const steam =
  line("M-14 -26Q-20 -34 -14 -41T-14 -49", steel, 4.5) +
  line("M6 -26Q0 -34 6 -41T6 -49", steel, 4.5);

/**
 * The handle comes first, so that the body hides both of its ends. The body spans x -32 to 28,
 * hence the centre of -2 for all ovals: the white rim reaches 30 to each side and the drink 25,
 * which leaves a border of 5. The shade covers the right side of the body, so it should be a
 * darker tone of the same colour. The saucer's top, 40 - 6 = 34, touches the bottom of the mug.
 */
const mug = (color: string, shade: string, drink: string) =>
  line("M24 -8Q44 -10 42 8Q40 22 20 20", color, 8) +
  shape("M-32 -16H28V12Q28 34 8 34H-12Q-32 34 -32 12Z", color) +
  shape("M14 -16H28V12Q28 34 8 34H0Q14 32 14 12Z", shade) +
  oval(-2, -16, 30, 8, white) +
  oval(-2, -15, 25, 5.5, drink) +
  oval(-2, 40, 40, 6, steel);

/**
 * The drink repeats the lower outline of the glass from y 4 down, so a change to the bottom
 * corners must be made in both paths. The label spans the full width, -20 to 20, and its colour
 * also paints the cap. The right edge at 20 is where the wine glass of the wine drawing begins.
 */
const bottle = (glass: string, drink: string, label: string) =>
  box(-8, -48, 16, 12, 3, label) +
  shape("M-7 -38H7V-22Q20 -14 20 2V38Q20 46 12 46H-12Q-20 46 -20 38V2Q-20 -14 -7 -22Z", glass) +
  shape("M-20 4H20V38Q20 46 12 46H-12Q-20 46 -20 38Z", drink) +
  box(-20, 8, 40, 20, 0, label) +
  line("M-12 -8V0", white, 4, 'opacity=".7"');

/**
 * The point (x, y) is the base of the leaf. The curves use relative coordinates, so the whole leaf
 * moves with it: for the orange, (0, -30) is the top of the disc, 6 - 36, and the tip lies at (22,
 * -42).
 */
const leafOn = (x: number, y: number) => shape(`M${x} ${y}q6 -14 22 -12q-4 14 -22 12Z`, green);

/**
 * The order of the pieces matters: the straw of the juice comes before the glass, which hides its
 * lower end, and the plate stacks discs of radius 44, 40 and 28, largest first. The y axis points
 * down, so the flame of the cake at -50 touches the upper limit. In the spoon, the last two
 * numbers of each rotate repeat the centre of its ellipse, and must change along with it.
 */
export const FOOD = {
  cup: mug(coral, "#e2545a", brown),
  coffee: steam + mug(white, mist, brown),
  tea: steam + mug(green, leaf, "#d98a2b"),
  chocolate:
    box(-32, -40, 64, 80, 6, brown) +
    line("M-32 -14H32M-32 12H32M0 -40V12", "#5d3520", 5) +
    shape("M-36 8L36 -4V38Q36 44 30 44H-30Q-36 44 -36 38Z", coral) +
    box(-20, 18, 40, 10, 5, white),
  sugar:
    shape("M-30 -2L2 -14L34 -2V28L2 42L-30 28Z", mist) +
    shape("M-30 -2L2 10L34 -2L2 -14Z", white) +
    line("M2 10V42", steel, 2.5) +
    shape("M-8 -26L12 -34L32 -26V-8L12 2L-8 -8Z", mist) +
    shape("M-8 -26L12 -17L32 -26L12 -34Z", white) +
    line("M12 -17V2", steel, 2.5),
  milk:
    shape("M-22 -18L-14 -34H14L22 -18V44H-22Z", white) +
    shape("M6 -18L14 -34L22 -18V44H6Z", mist) +
    box(-14, -44, 28, 10, 2, blue) +
    shape("M-22 6Q-8 -4 6 6V30H-22Z", blue) +
    shape("M6 6Q14 -2 22 6V30H6Z", deepBlue),
  water:
    shape("M-24 -38H24L18 40Q17 45 12 45H-12Q-17 45 -18 40Z", mist) +
    shape("M-22 -14Q-10 -20 0 -14T22 -14L18 40Q17 45 12 45H-12Q-17 45 -18 40Z", blue) +
    line("M-13 -4L-10 28", white, 4.5, 'opacity=".6"'),
  juice:
    line("M8 -20L18 -48H28", coral, 4.5) +
    shape("M-24 -26H24L18 40Q17 45 12 45H-12Q-17 45 -18 40Z", mist) +
    shape("M-23 -14H23L18 40Q17 45 12 45H-12Q-17 45 -18 40Z", orange) +
    disc(-22, -24, 14, sun) +
    disc(-22, -24, 9, orange),
  wine:
    bottle("#3f8a4b", wine, cream) +
    shape("M20 -6H48Q50 16 34 18Q18 16 20 -6Z", mist) +
    shape("M20 2H48Q47 16 34 18Q21 16 20 2Z", wine) +
    line("M34 18V42M24 44H44", steel, 4),
  bottle: bottle(sky, blue, white),
  bread:
    shape(
      "M-40 -6Q-44 -34 -12 -30Q0 -38 14 -30Q44 -32 40 -6Q40 0 34 4V34Q34 40 28 40H-28Q-34 40 -34 34V4Q-40 0 -40 -6Z",
      crust,
    ) +
    shape(
      "M-31 -8Q-32 -24 -11 -22Q0 -28 13 -22Q32 -24 31 -8Q31 -3 26 0V32H-26V0Q-31 -3 -31 -8Z",
      cream,
    ),
  sandwich:
    shape("M-42 20L0 -34L42 20Z", crust) +
    shape("M-32 15L0 -26L32 15Z", cream) +
    box(-44, 18, 88, 9, 4, green) +
    box(-40, 25, 80, 7, 2, coral) +
    box(-42, 30, 84, 7, 2, sun) +
    box(-42, 36, 84, 9, 4, crust),
  cheese:
    shape("M-42 2L26 -30Q42 -22 42 2Z", "#ffda7a") +
    box(-42, 2, 84, 32, 3, sun) +
    disc(-22, 18, 7, orange) +
    disc(8, 12, 5, orange) +
    disc(24, 24, 6, orange),
  egg:
    shape("M-42 10Q-46 -18 -16 -26Q10 -38 32 -20Q50 -2 36 20Q24 36 -4 32Q-38 34 -42 10Z", white) +
    disc(-2, 0, 17, sun) +
    line("M-11 -3A11 11 0 0 1 -4 -11", white, 4, 'opacity=".8"'),
  apple:
    line("M0 -22Q0 -36 8 -42", brown, 5) +
    leafOn(4, -28) +
    shape(
      "M0 -20C-14 -32 -40 -24 -38 4C-36 30 -18 46 -6 42Q0 39 6 42C18 46 36 30 38 4C40 -24 14 -32 0 -20Z",
      coral,
    ) +
    line("M-26 -2Q-26 -12 -17 -15", white, 5, 'opacity=".6"'),
  orange:
    leafOn(0, -30) +
    disc(0, 6, 36, orange) +
    line("M-23 2Q-21 -13 -8 -18", white, 5, 'opacity=".6"'),
  lemon:
    shape("M-44 10Q-36 -28 2 -28Q30 -28 38 -12L46 -14L44 4Q36 38 0 36Q-24 36 -34 20Z", sun) +
    line("M-24 4Q-18 -12 -2 -16", white, 5, 'opacity=".7"'),
  banana:
    shape("M-36 -34Q-40 22 34 20L40 28Q-6 56 -36 22Q-54 0 -44 -34Z", sun) +
    shape("M-45 -36H-35V-28H-45Z", brown) +
    line("M-34 8Q-14 34 22 30", orange, 3.5, 'opacity=".7"'),
  tomato:
    disc(0, 8, 34, coral) +
    shape("M0 -18L-20 -24L-9 -12L-14 0L0 -8L14 0L9 -12L20 -24Z", green) +
    line("M0 -18V-32", leaf, 5),
  salad:
    disc(-20, -10, 16, green) +
    disc(2, -18, 18, leaf) +
    disc(22, -10, 16, green) +
    disc(-8, -8, 9, coral) +
    disc(16, -14, 8, sun) +
    shape("M-42 -4H42Q40 38 0 38Q-40 38 -42 -4Z", white) +
    shape("M-40 10H40Q34 38 0 38Q-34 38 -40 10Z", steel),
  soup:
    steam +
    shape("M-44 -12H44Q42 34 0 36Q-42 34 -44 -12Z", blue) +
    shape("M14 34Q42 26 44 -12H34Q32 24 0 36Z", deepBlue) +
    oval(0, -12, 44, 9, white) +
    oval(0, -11, 37, 6, orange),
  rice:
    shape("M-34 -4Q-34 -36 0 -38Q34 -36 34 -4Z", white) +
    line("M-14 -18L-10 -22M4 -26L9 -24M14 -12L18 -16M-4 -12L0 -10", steel, 3.5) +
    shape("M-42 -6H42Q38 36 0 36Q-38 36 -42 -6Z", coral) +
    box(-16, 34, 32, 9, 3, "#e2545a"),
  pizza:
    shape("M-38 -28Q0 -48 38 -28L2 44Z", crust) +
    shape("M-31 -22Q0 -38 31 -22L2 34Z", sun) +
    disc(-10, -18, 8, coral) +
    disc(14, -14, 8, coral) +
    disc(2, 6, 7, coral) +
    disc(2, -24, 3, green),
  cake:
    oval(0, 38, 46, 7, steel) +
    box(-36, -4, 72, 40, 6, crust) +
    box(-36, 12, 72, 8, 0, cream) +
    shape(
      "M-36 -8Q-36 -16 -28 -16H28Q36 -16 36 -8V4Q27 14 18 4Q9 14 0 4Q-9 14 -18 4Q-27 14 -36 4Z",
      rose,
    ) +
    box(-3.5, -36, 7, 20, 2, blue) +
    shape("M0 -50Q8 -40 0 -36Q-8 -40 0 -50Z", sun),
  icecream:
    shape("M-20 0H20L0 46Z", crust) +
    line("M-10 4L6 30M10 4L-6 30", wood, 3) +
    disc(-12, -10, 17, rose) +
    disc(12, -10, 17, cream) +
    disc(0, -26, 17, brown) +
    disc(4, -44, 6, coral),
  meat:
    shape("M-40 6Q-44 -30 0 -32Q44 -32 42 2Q36 34 4 28Q-6 26 -14 32Q-36 38 -40 6Z", wine) +
    shape("M-31 4Q-32 -20 0 -23Q32 -22 32 0Q28 20 6 18Q-8 16 -18 22Q-30 24 -31 4Z", coral) +
    disc(12, -6, 8, white) +
    disc(12, -6, 4, rose),
  salt:
    shape("M-20 -18H20L24 40Q24 45 18 45H-18Q-24 45 -24 40Z", mist) +
    shape("M-22 10H22L24 40Q24 45 18 45H-18Q-24 45 -24 40Z", white) +
    shape("M-20 -16Q-20 -42 0 -42Q20 -42 20 -16Z", steel) +
    disc(-8, -28, 2.5, ink) +
    disc(0, -33, 2.5, ink) +
    disc(8, -28, 2.5, ink),
  spoon:
    line("M14 6L36 42", steel, 9) +
    `<ellipse cx="-6" cy="-20" rx="19" ry="26" fill="${steel}" transform="rotate(-32 -6 -20)"/><ellipse cx="-8" cy="-21" rx="12" ry="18" fill="${paper}" transform="rotate(-32 -8 -21)"/>`,
  knife:
    line("M4 12L22 40", brown, 12) + shape("M10 12L-2 20Q-34 -12 -34 -46Q-8 -24 10 12Z", steel),
  fork:
    line("M0 0V42", steel, 9) +
    line("M-15 -42V-22Q-15 -4 0 -4Q15 -4 15 -22V-42M0 -42V-8", steel, 7),
  plate: disc(0, 0, 44, steel) + disc(0, 0, 40, white) + disc(0, 0, 28, paper),
};
