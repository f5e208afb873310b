/*
 * Builds a tile for each genre by joining SVG strings, where later strings cover earlier ones:
 * ground, pale disc, scenery, Qo, and sometimes props in front. Scenery uses the coordinates of
 * the tile, 300 by 243, while worn items are drawn around the origin and handed to `hero` through
 * the look. The last statement turns the genre keys into file names.
 */
import { PALETTE } from "../palette";
import { at, box, disc, group, hero, line, note, oval, type Picture, shape } from "../shapes";

/** The lightest color for the center of the pictures, where the app shows a white title. */
const soft = "#b4c9ea";
const { night, deepBlue, sky, coral, orange, green, purple, white } = PALETTE;
const gold = "#e5a11c";

/**
 * Leaves out the position and size because `tile` spreads the look after its own values, so a look
 * that contained them would move Qo.
 */
type Look = Omit<Parameters<typeof hero>[0], "x" | "y" | "r">;

/**
 * Creates the picture of a genre, with Qo below the title. It is slightly taller than 4:3, to fill
 * the narrowest tile as well.
 */
const tile = (ground: string, around: string, look: Look, infront = ""): Picture => ({
  width: 600,
  box: [0, 0, 300, 243],
  drawing:
    box(0, 0, 300, 243, 0, ground) +
    disc(150, 196, 118, white, 'opacity=".12"') +
    around +
    hero({ x: 150, y: 185, r: 71, ...look }) +
    infront,
});

/**
 * Two wisps, 16 apart, that rise 32 units from `y`. The `t` command mirrors the previous curve,
 * which gives each wisp its S shape.
 */
const steam = (x: number, y: number) =>
  line(`M${x} ${y}q-6 -8 0 -16t0 -16M${x + 16} ${y}q-6 -8 0 -16t0 -16`, soft, 5);

/**
 * Drawn around the middle of the wall's top edge, so the wall covers 20 to 72 across the tile.
 */
const house = at(
  46,
  118,
  box(-26, 0, 52, 46, 4, soft),
  line("M-34 2L0 -28L34 2", coral, 11),
  box(-8, 18, 16, 28, 3, deepBlue),
);

/**
 * The handle comes before the body, which hides its two ends: they lie at 262, and the body
 * reaches 264.
 */
const mug =
  steam(239, 96) +
  line("M262 122A13 13 0 0 1 262 150", orange, 8) +
  box(226, 108, 38, 50, 8, orange);

/**
 * The band ends at -50 and 50, inside the ear pads, which are drawn over it.
 */
const headphones =
  line("M-50 0A50 50 0 0 1 50 0", night, 9) +
  box(-61, -15, 19, 34, 9, orange) +
  box(42, -15, 19, 34, 9, orange);

const beret =
  shape("M-46 -27C-58 -62 8 -74 42 -50C56 -40 48 -28 40 -28C14 -40 -14 -40 -46 -27Z", night) +
  line("M-2 -60L2 -69", night, 6);

const palette = at(
  247,
  84,
  shape(
    "M0 -34C28 -34 42 -14 38 6C35 20 18 12 10 20C2 28 10 36 -4 36C-26 36 -40 18 -40 0C-40 -20 -22 -34 0 -34Z",
    soft,
  ),
  disc(-20, -8, 7, deepBlue),
  disc(-2, -19, 7, orange),
  disc(18, -12, 7, green),
  disc(-20, 12, 7, purple),
);

const brush = group(
  "translate(48 92) rotate(-24)",
  line("M0 40V-6", gold, 8),
  shape("M-8 -8H8C8 -24 4 -30 0 -40C-4 -30 -8 -24 -8 -8Z", deepBlue),
);

/**
 * The lenses mirror each other, from -31 to -2 and from 2 to 31. "none" as a lens color draws just
 * the rim, so that what lies behind stays visible.
 */
const glasses = (left: string, right: string, rim: string) =>
  line("M-46 -12H-32M-2 -11H2M32 -12H46", rim, 5) +
  box(-31, -22, 29, 27, 8, left, `stroke="${rim}" stroke-width="4.5"`) +
  box(2, -22, 29, 27, 8, right, `stroke="${rim}" stroke-width="4.5"`);

/**
 * The striped bar turns by 9 degrees around a point at its left end, which lifts the right end
 * like an open clapper. The stripes are in the same group, so they turn with it. Each slants 12
 * units to the left: the first runs from -56 at the top to -68 at the bottom, still inside the
 * bar.
 */
const clapper = group(
  "translate(150 84)",
  box(-72, -12, 144, 54, 8, deepBlue),
  group(
    "translate(0 1) rotate(-9 -72 -16)",
    box(-72, -36, 144, 22, 6, soft),
    ...[-56, -20, 16, 52].map((x) =>
      shape(`M${x} -36H${x + 16}L${x + 4} -14H${x - 12}Z`, deepBlue),
    ),
  ),
);

/**
 * 1.257 is a fifth of a full turn in radians. Sine for x and negative cosine for y put the first
 * hole at the top and the others clockwise from there.
 */
const reel = (x: number, y: number) =>
  disc(x, y, 27, gold) +
  [0, 1, 2, 3, 4]
    .map((i) => disc(x + 15 * Math.sin(i * 1.257), y - 15 * Math.cos(i * 1.257), 5.5, night))
    .join("");

/**
 * Body and screen both end below the tile, at 280 and 298, so their lower edges and corners stay
 * out of the picture.
 */
const television =
  line("M118 20L150 52L182 20", gold, 8) +
  box(34, 50, 232, 230, 30, gold) +
  box(52, 68, 196, 230, 20, night);

/**
 * The bars reach down to 260, past the tile's edge at 243, which hides their lower round corners.
 * The defaults never apply, since each pair has two numbers; TypeScript just infers the pairs as
 * plain arrays.
 */
const chart =
  [
    [18, 132],
    [56, 106],
    [210, 70],
    [248, 42],
  ]
    .map(([x = 0, y = 0]) => box(x, y, 30, 260 - y, 7, soft))
    .join("") + line("M24 96L74 66L118 82L196 30M170 28L198 28L196 54", orange, 8);

const chefHat =
  disc(-27, -62, 19, soft) +
  disc(0, -70, 22, soft) +
  disc(27, -62, 19, soft) +
  box(-33, -62, 66, 28, 6, soft) +
  line("M-24 -40H24", sky, 4);

const cutlery =
  line("M44 116V222M30 78V98A14 14 0 0 0 58 98V78M44 78V112", soft, 8) +
  line("M256 128V222", soft, 8) +
  oval(256, 98, 16, 24, soft);

/**
 * The string starts behind the knot at the bottom of the balloon, so it must be drawn first.
 */
const balloon = (x: number, y: number, color: string) =>
  line(`M${x} ${y + 30}Q${x + 8} ${y + 64} ${x - 4} ${y + 110}`, soft, 3) +
  oval(x, y, 24, 29, color) +
  shape(`M${x - 6} ${y + 35}L${x} ${y + 27}L${x + 6} ${y + 35}Z`, color) +
  line(`M${x - 13} ${y - 6}A15 17 0 0 1 ${x - 4} ${y - 18}`, soft, 4);

const partyHat =
  shape("M-25 -39L2 -92L27 -38Q0 -50 -25 -39Z", coral) +
  line("M-14 -58L15 -56M-6 -75L9 -74", gold, 6) +
  disc(2, -92, 8, soft);

/**
 * The cord starts above the tile, so the lantern seems to hang from outside. For a center at 92 it
 * ends at 62, under the upper cap, which is drawn later and spans 60 to 68.
 */
const lantern = (x: number, y: number) =>
  line(`M${x} -4V${y - 30}M${x} ${y + 30}V${y + 50}`, gold, 4) +
  oval(x, y, 31, 27, orange) +
  line(
    `M${x - 10} ${y - 23}Q${x - 19} ${y} ${x - 10} ${y + 23}M${x + 10} ${y - 23}Q${x + 19} ${y} ${x + 10} ${y + 23}`,
    gold,
    3.5,
  ) +
  box(x - 14, y - 32, 28, 8, 3, night) +
  box(x - 14, y + 24, 28, 8, 3, night);

const gate =
  box(86, 62, 15, 190, 3, night) +
  box(199, 62, 15, 190, 3, night) +
  box(76, 82, 148, 12, 3, night) +
  shape("M56 38Q150 56 244 38L238 62Q150 72 62 62Z", night);

/**
 * The stripe is longer than the circle is wide. The clip path cuts its ends along the curve, and
 * its id must stay unique within a picture.
 */
const headband = `<clipPath id="head"><circle r="50"/></clipPath><g clip-path="url(#head)">${line("M-54 -28Q0 -44 54 -28", coral, 11)}</g>`;

const heart = (x: number, y: number, size: number, color: string) =>
  at(
    x,
    y,
    group(
      `scale(${size / 20})`,
      shape(
        "M0 16C-26 -2 -18 -18 -8 -17C-3 -16 0 -12 0 -9C0 -12 3 -16 8 -17C18 -18 26 -2 0 16Z",
        color,
      ),
    ),
  );

/**
 * `side` mirrors the weights: the large ones lie at -71 to -53 and at 53 to 71.
 */
const dumbbell = group(
  "translate(150 62) rotate(-8)",
  line("M-50 0H50", soft, 9),
  ...[-1, 1].map(
    (side) => box(side * 62 - 9, -27, 18, 54, 6, night) + box(side * 80 - 7, -18, 14, 36, 5, night),
  ),
);

/**
 * The columns leave a gap between 94 and 206, where Qo stands.
 */
const parliament =
  line("M150 18V36", soft, 5) +
  shape("M150 14L172 20L150 27Z", coral) +
  shape("M104 78A46 46 0 0 1 196 78Z", soft) +
  box(30, 78, 240, 16, 4, soft) +
  [42, 76, 206, 240].map((x) => box(x, 98, 18, 160, 3, soft)).join("");

/**
 * Turns around its foot on the lower edge of the tile. A positive turn leans right, so the two in
 * use, 14 at 100 and -14 at 200, lean towards the middle.
 */
const microphone = (x: number, turn: number) =>
  group(
    `translate(${x} 243) rotate(${turn})`,
    line("M0 0V-20", night, 6),
    box(-8, -46, 16, 30, 8, night),
  );

/**
 * Turns around its own center, so orbits with opposite turns cross at (150, 92), where the nucleus
 * is drawn.
 */
const orbit = (turn: number) =>
  `<ellipse cx="150" cy="92" rx="104" ry="34" transform="rotate(${turn} 150 92)" fill="none" stroke="${soft}" stroke-width="6"/>`;

/**
 * The liquid repeats the lower outline of the glass, so the two paths must change together.
 */
const flask = at(
  254,
  170,
  shape("M-9 -40H9V-14L28 26Q30 36 20 36H-20Q-30 36 -28 26L-9 -14Z", soft),
  shape("M-17 4H17L28 26Q30 36 20 36H-20Q-30 36 -28 26Z", green),
  disc(-6, 18, 4.5, soft),
  disc(8, 24, 3, soft),
);

const PICTURES: Record<string, Picture> = {
  "everyday-life": tile("#21897e", disc(150, 52, 25, gold) + house + mug, { mood: "happy" }),
  "music-videos": tile(
    purple,
    note(48, 108, 44, night) + note(226, 84, 54, soft) + note(120, 66, 34, soft),
    { mood: "happy", wears: headphones },
  ),
  "popular-culture": tile("#d9575c", palette + brush, { look: [0.8, -0.6], wears: beret }),
  "movie-trailer": tile("#31476f", clapper + reel(44, 152) + reel(256, 152), {
    mood: "amazed",
    wears: glasses(coral, sky, night),
  }),
  shows: tile("#7a4fc0", television, { mood: "happy" }),
  business: tile("#1c7fa8", chart, { wears: glasses("none", "none", night) }),
  "food-and-cuisine": tile("#d97706", cutlery, { mood: "happy", wears: chefHat }),
  kids: tile(
    "#2f9e68",
    balloon(46, 62, coral) + balloon(252, 56, gold) + balloon(222, 100, purple),
    { mood: "happy", wears: partyHat },
  ),
  "traditional-culture": tile("#c4484f", gate + lantern(42, 92) + lantern(258, 92), {
    look: [0, 0.2],
  }),
  "health-and-lifestyle": tile(
    "#3f9b35",
    dumbbell + heart(44, 142, 22, coral) + heart(258, 140, 28, coral),
    { mood: "happy", wears: headband },
  ),
  "politics-and-society": tile(
    deepBlue,
    parliament,
    { mood: "amazed", look: [0, 0.5] },
    microphone(100, 14) + microphone(200, -14),
  ),
  "science-and-tech": tile(
    "#4b3f9e",
    orbit(22) +
      orbit(-22) +
      disc(150, 92, 16, gold) +
      disc(52, 56, 9, orange) +
      disc(246, 60, 9, coral) +
      flask,
    { look: [0, -0.8] },
  ),
};

/**
 * "kids" becomes "signup/genres/kids.png", the path below the images folder.
 */
export const GENRES = Object.fromEntries(
  Object.entries(PICTURES).map(([key, picture]) => [`signup/genres/${key}.png`, picture]),
);
