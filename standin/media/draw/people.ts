/*
 * Draws people as SVG text from a Look, which names a hair style, clothes and two colors. HAIR and
 * CLOTHES hold the parts, all in the coordinates of a body with radius 50 around 0 0, and person
 * stacks them from back to front and scales the whole. usualLook picks a Look from a voice and a
 * number; callers may change the result before they pass it to person. The ids and classes in the
 * text are the handles by which the player animates the figure.
 */
import {
  BUBBLE,
  box,
  disc,
  face,
  group,
  line,
  type Mood,
  oval,
  shape,
} from "../../../app/assets/draw/shapes";
import { COLORS } from "./colors";

const { blue, deepBlue, night, white, sun, orange, coral, green, purple } = COLORS;
const { brown, leaf, steel, wine } = COLORS;

/** Shapes behind and in front of a person. People are speech bubbles, here with a radius of 50. */
interface Worn {
  /**
   * Painted before the arms and the body, which cover its middle. Styles that lie wholly on the
   * head leave it out.
   */
  behind?: string;
  front: string;
}

/**
 * The front of four styles that differ only in what hangs behind the head or is tied to it.
 */
const fringe = (hair: string) =>
  shape("M-50 -6Q-54 -58 0 -59Q54 -58 50 -6Q42 -28 22 -34Q-16 -30 -28 -26Q-44 -20 -50 -6Z", hair);

/**
 * These are functions because the hair color is known only when a person is drawn. The type is
 * checked with satisfies instead of being declared, so the keys stay known and Look accepts no
 * other style.
 */
const HAIR = {
  none: () => ({ front: "" }),
  long: (hair: string) => ({
    behind: shape("M-54 44Q-70 -66 0 -66Q70 -66 54 44Q46 56 34 46H-34Q-46 56 -54 44Z", hair),
    front: fringe(hair),
  }),
  bob: (hair: string) => ({
    behind: shape("M-52 22Q-68 -66 0 -66Q68 -66 52 22Q40 30 30 20H-30Q-40 30 -52 22Z", hair),
    front: shape("M-50 -4Q-54 -58 0 -59Q54 -58 50 -4Q46 -26 34 -27H-34Q-46 -26 -50 -4Z", hair),
  }),
  // The disc reaches from y -82 to -44, so the body hides its lower edge and the bun seems to sit
  // behind the head.
  bun: (hair: string) => ({ behind: disc(0, -63, 19, hair), front: fringe(hair) }),
  ponytail: (hair: string) => ({
    behind: shape("M26 -50Q76 -74 78 -20Q80 10 62 24Q64 -10 36 -22Z", hair),
    front: fringe(hair),
  }),
  // The tufts go behind the body, but the yellow bands must be in front, or the body would cover
  // them.
  pigtails: (hair: string) => ({
    behind: oval(-60, -16, 15, 24, hair) + oval(60, -16, 15, 24, hair),
    front: fringe(hair) + disc(-49, -28, 7, sun) + disc(49, -28, 7, sun),
  }),
  short: (hair: string) => ({
    front: shape(
      "M-49 -14Q-52 -62 4 -60Q54 -60 49 -14Q44 -32 30 -36Q-8 -28 -28 -36Q-44 -34 -49 -14Z",
      hair,
    ),
  }),
  // Each row is x, y and radius. The zeros in the destructuring are never used, since all rows are
  // complete.
  curls: (hair: string) => ({
    front: [
      [-44, -26, 13],
      [-34, -42, 15],
      [-14, -52, 16],
      [8, -54, 16],
      [29, -46, 15],
      [43, -29, 13],
    ]
      .map(([x = 0, y = 0, r = 0]) => disc(x, y, r, hair))
      .join(""),
  }),
  // The outline in the hair's own color rounds the sharp tips and makes the shape 2 units wider on
  // each side.
  spikes: (hair: string) => ({
    front: shape(
      "M-48 -16L-54 -44L-36 -42L-34 -64L-14 -52L2 -72L14 -52L36 -62L36 -42L54 -42L48 -16Q38 -34 0 -36Q-38 -34 -48 -16Z",
      hair,
      `stroke="${hair}" stroke-width="4" stroke-linejoin="round"`,
    ),
  }),
  balding: (hair: string) => ({
    front: oval(-48, -12, 9, 17, hair) + oval(48, -12, 9, 17, hair),
  }),
} satisfies Record<string, (hair: string) => Worn>;

/**
 * Finished shapes with fixed colors, unlike the hair. Their keys are the names that Look allows as
 * clothes. The pieces must fit the face: the glasses are centered at -16 and 16, y -8, just where
 * person draws the eyelids.
 */
const CLOTHES = {
  glasses:
    `<g fill="none" stroke="${night}" stroke-width="4"><circle cx="-16" cy="-8" r="15"/><circle cx="16" cy="-8" r="15"/></g>` +
    line("M-2 -9H2", night, 4),
  moustache: shape("M0 8Q-10 1 -24 13Q-10 18 0 12Q10 18 24 13Q10 1 0 8Z", brown),
  greyMoustache: shape("M0 8Q-10 1 -24 13Q-10 18 0 12Q10 18 24 13Q10 1 0 8Z", white),
  beard: shape("M-46 6Q-40 30 -24 32Q0 30 24 32Q40 30 46 6Q46 52 0 56Q-46 52 -46 6Z", brown),
  bowTie: shape("M0 44L-18 35V54ZM0 44L18 35V54Z", night) + disc(0, 44.5, 5, night),
  tie: shape("M-6 34H6L4 42L9 62L0 70L-9 62L-4 42Z", wine),
  scarf: line("M-36 35Q0 54 36 35", coral, 13) + line("M22 42L28 64", coral, 12),
  cap:
    shape("M-48 -20Q-46 -62 0 -62Q46 -62 48 -20Q0 -32 -48 -20Z", coral) +
    line("M-46 -22Q-10 -34 34 -28L66 -22", "#e2545a", 8),
  hat:
    shape("M-30 -34Q-34 -78 0 -74Q34 -78 30 -34Z", brown) +
    shape("M-62 -26Q0 -52 62 -26Q58 -18 0 -32Q-58 -18 -62 -26Z", brown) +
    shape("M-31 -46Q0 -54 31 -46V-37Q0 -44 -31 -37Z", sun),
  chefHat:
    disc(-20, -66, 18, white) +
    disc(20, -66, 18, white) +
    disc(0, -76, 20, white) +
    box(-30, -64, 60, 28, 5, white) +
    line("M-28 -41H28", steel, 4),
  headset:
    line("M-50 -10Q-52 -62 0 -62Q52 -62 50 -10", night, 7) +
    box(-59, -20, 15, 28, 7, night) +
    box(44, -20, 15, 28, 7, night) +
    line("M-50 8Q-46 28 -26 27", night, 4.5) +
    disc(-24, 27, 5.5, night),
  stethoscope: line("M-22 36Q-18 58 0 56Q18 58 22 36", night, 4.5) + disc(0, 58, 7, steel),
  redNose: disc(0, 5, 11, coral) + disc(-3, 2, 3, white, 'opacity=".6"'),
  veil:
    shape(
      "M-46 -30Q-80 20 -70 58Q-50 50 -44 10ZM46 -30Q80 20 70 58Q50 50 44 10Z",
      white,
      'opacity=".85"',
    ) +
    line("M-40 -36Q0 -66 40 -36", white, 9) +
    disc(-22, -49, 6, coral) +
    disc(0, -53, 7, sun) +
    disc(22, -49, 6, coral),
  policeCap:
    shape("M-50 -34Q-44 -70 0 -70Q44 -70 50 -34Q0 -48 -50 -34Z", deepBlue) +
    shape("M-40 -34Q0 -50 40 -34L44 -24Q0 -38 -44 -24Z", night) +
    disc(0, -56, 7, sun),
  treetop:
    disc(-34, -42, 22, leaf) +
    disc(34, -42, 22, leaf) +
    disc(0, -62, 28, green) +
    disc(-16, -46, 16, green) +
    disc(18, -46, 16, green),
  crown:
    shape("M-30 -42L-36 -72L-16 -58L0 -78L16 -58L36 -72L30 -42Q0 -52 -30 -42Z", sun) +
    disc(0, -58, 4, coral),
  bow: shape("M18 -50L2 -64V-40ZM18 -50L36 -62V-38Z", coral) + disc(18, -51, 6, "#e2545a"),
  earrings: disc(-48, 14, 5, sun) + disc(48, 14, 5, sun),
  flower:
    disc(34, -42, 7, white) +
    disc(42, -34, 7, white) +
    disc(44, -46, 7, white) +
    disc(32, -52, 7, white) +
    disc(39, -44, 5, sun),
};

export interface Look {
  /**
   * Color of the body, the arms and the eyelids; the lids must match the body to look closed.
   */
  color: string;
  hair: keyof typeof HAIR;
  hairColor: string;
  /**
   * Painted in this order over the face and the hair, so a later piece covers an earlier one.
   */
  clothes: (keyof typeof CLOTHES)[];
}

interface Standing {
  /**
   * The center of the body, not the feet: the ground is at y + r. contentScene therefore passes
   * 296 for a radius of 100 to stand somebody on 396.
   */
  x: number;
  y: number;
  /** Radius of the body. */
  r: number;
  /** The direction in which the person looks, from -1 (left) to 1 (right). */
  way: number;
  /**
   * Applies to the silent face only; the speaking one is drawn with "amazed" whatever the mood.
   */
  mood?: Mood;
  /** The number by which the player finds the person, to animate them when they speak. */
  index?: number;
}

/**
 * Takes the y of the ground, not of the body. For r 100 on 396, the ellipse is centered at 402 and
 * reaches from 390 to 414.
 */
export const shadowAt = (x: number, y: number, r: number): string =>
  `<ellipse cx="${x}" cy="${y + r * 0.06}" rx="${r * 0.9}" ry="${r * 0.12}" fill="${night}" opacity=".16"/>`;

/** Draws a person with a closed mouth and an open one, which the player shows when they speak. */
export function person(look: Look, { x, y, r, way, mood = "calm", index = 0 }: Standing): string {
  const hair: Worn = HAIR[look.hair](look.hairColor);
  // Only the bubble is mirrored, when the person looks to the right. The face isn't flipped but
  // shows the direction by its gaze, and hair and clothes stay as they are.
  const flip = way > 0 ? -1 : 1;
  const gaze: [number, number] = [way * 0.8, 0.05];
  // Two separate groups, so that each arm can be moved alone. They precede the body in the text,
  // which hides their inner ends.
  const arms = `<g class="arm">${line("M-45 14Q-62 20 -60 38", look.color, 10)}</g><g class="arm">${line("M45 14Q62 20 60 38", look.color, 10)}</g>`;
  // Both faces and the lids are always in the text; "speaking" and "lids" begin hidden. Changing a
  // class or the id breaks the link to the player. People in one picture need different indexes,
  // or their ids would be equal. A radius of 100 doubles all the parts, as they are made for 50.
  return `${shadowAt(x, y + r, r)}<g class="person" id="person-${index}">${group(
    `translate(${x} ${y}) scale(${r / 50})`,
    hair.behind ?? "",
    arms,
    group(`scale(${flip} 1)`, shape(BUBBLE, look.color)),
    line("M-40 8A41 41 0 0 0 -20 35", white, 4, 'opacity=".25"'),
    `<g class="quiet">${face({ mood, look: gaze })}</g>`,
    `<g class="speaking" display="none">${face({ mood: "amazed", look: gaze })}</g>`,
    `<g class="lids" display="none">${oval(-16, -8, 11, 13, look.color)}${oval(16, -8, 11, 13, look.color)}</g>`,
    hair.front,
    ...look.clothes.map((piece) => CLOTHES[piece]),
  )}</g>`;
}

const SKINS = [coral, green, purple, orange, "#28b5b5", "#e07bb0", sun, "#7d8cf0"];
const HAIRS = [brown, night, "#d9822b", "#f1c24a", "#4b3a6b", "#b5523a"];

/** Hair and clothes by voice, for people without a look of their own in `casting.ts`. */
const FASHION: Record<string, Pick<Look, "hair" | "clothes">[]> = {
  woman: [
    { hair: "long", clothes: ["earrings"] },
    { hair: "ponytail", clothes: [] },
    { hair: "bob", clothes: ["scarf"] },
    { hair: "bun", clothes: ["earrings"] },
    { hair: "long", clothes: ["flower"] },
  ],
  man: [
    { hair: "short", clothes: [] },
    { hair: "short", clothes: ["glasses"] },
    { hair: "curls", clothes: ["moustache"] },
    { hair: "short", clothes: ["tie"] },
    { hair: "curls", clothes: [] },
  ],
  girl: [
    { hair: "pigtails", clothes: [] },
    { hair: "bob", clothes: ["bow"] },
  ],
  boy: [
    { hair: "none", clothes: ["cap"] },
    { hair: "spikes", clothes: [] },
  ],
};

/**
 * With "woman2" and 13, the kind is "woman", 13 % 5 picks the bun with earrings, 13 % 8 the sixth
 * skin and 13 >> 3 = 1 the second hair color.
 */
export function usualLook(voice: string, seed: number): Look {
  const kind = voice.replace(/\d$/, "");
  const fashion = FASHION[kind] ?? [];
  // A voice without a fashion, such as "narrator", has an empty list. The remainder by 0 is then
  // NaN, which finds nothing, and the plain look is used.
  const worn = fashion[seed % fashion.length] ?? { hair: "none", clothes: [] };
  // The clothes array is still the one in FASHION, so callers must replace it, not change it. The
  // hair color ignores the lowest three bits, which alone choose among the eight skins; otherwise
  // the two colors would be tied together.
  return {
    ...worn,
    color: SKINS[seed % SKINS.length] ?? coral,
    hairColor: HAIRS[(seed >> 3) % HAIRS.length] ?? brown,
  };
}

/**
 * The hair color is never seen, because the style "none" draws nothing.
 */
export const QO: Look = { color: blue, hair: "none", hairColor: deepBlue, clothes: [] };
