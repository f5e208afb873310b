/*
 * Draws the pictures of flashcard sets, courses and learners as SVG shapes with a size. Sets and
 * courses go through sheet, which paints a ground and two pale discs before the shapes it is
 * given; a profile picture is a smaller square with its own ground. The shapes are joined as text,
 * and what comes later in the text covers what comes earlier.
 */
import { box, disc, group, hero, line, oval, shape } from "../../../app/assets/draw/shapes";
import { steadyNumber } from "../../content/ids";
import { COLORS } from "./colors";
import type { Drawing } from "./Drawing";
import { person, QO, usualLook } from "./people";
import { HEIGHT, prop, WIDTH } from "./scenes";
import type { Thing } from "./things";

const { blue, deepBlue, white, sun, orange, coral, green, purple, night, mist } = COLORS;

const GROUNDS = [coral, green, purple, orange, "#28b5b5", "#7d8cf0", "#e07bb0", blue];
/**
 * Ids 0 and 8 both get coral. The fallback serves numbers that hit no index, such as -1.
 */
const groundOf = (id: number) => GROUNDS[id % GROUNDS.length] ?? blue;

const sheet = (ground: string, ...shapes: string[]): Drawing => ({
  width: WIDTH,
  height: HEIGHT,
  shapes:
    box(0, 0, WIDTH, HEIGHT, 0, ground) +
    disc(400, 560, 420, white, 'opacity=".16"') +
    disc(400, 560, 270, white, 'opacity=".16"') +
    shapes.join(""),
});

/**
 * Everything is drawn around 0 0, then turned and moved as one. The first box lies 6 to the right
 * and 10 below the white one, so its edge shows as a shadow.
 */
const card = (x: number, y: number, turn: number, thing: Thing) =>
  group(
    `translate(${x} ${y}) rotate(${turn})`,
    box(-92, -122, 192, 256, 26, night, 'opacity=".14"'),
    box(-98, -132, 196, 256, 26, white),
    box(-80, -114, 160, 160, 16, "#c5dcff"),
    prop(thing, 0, -34, 1.4),
    box(-62, 66, 124, 16, 8, "#c3d6f2"),
    box(-38, 92, 76, 12, 6, "#dfe9f8"),
  );

/** The picture of a flashcard set: three cards with its words. */
export function setPicture(id: number, things: Thing[]): Drawing {
  // Only missing things are filled in: a set with just "cat" shows cat, pen and star.
  const [first = "book", second = "pen", third = "star"] = things;
  // The first card comes last in the list, so that it lies on top of the two tilted ones.
  return sheet(
    groundOf(id),
    card(222, 268, -12, second),
    card(578, 268, 12, third),
    card(400, 246, 0, first),
  );
}

/** The picture of a course: Qo, the mascot, climbs steps with things from the course to a flag. */
export function coursePicture(id: number, things: Thing[]): Drawing {
  const steps = [0, 1, 2].map((step) => {
    // Steps run from x 250, top 356 to x 530, top 204. Each top plus its height below makes 556,
    // so all of them reach past the lower edge at 500.
    const [x, top] = [250 + step * 140, 356 - step * 76];
    // The three spare things guarantee an entry for each step even if the course has none, which
    // is why the cast holds.
    const thing = [...things, "book", "music", "star"][step] as Thing;
    return (
      box(x, top, 150, 200 + step * 76, 14, step % 2 ? white : mist) +
      prop(thing, x + 74, top + 62, 0.98)
    );
  });
  return sheet(
    groundOf(id),
    ...steps,
    line("M640 230V72", deepBlue, 10),
    shape("M640 74Q594 54 556 80V146Q594 122 640 146Z", sun),
    oval(166, 462, 92, 12, "rgba(0,0,0,.14)"),
    hero({
      x: 166,
      y: 366,
      r: 92,
      mood: "happy",
      look: [0.9, -0.6],
      behind: box(-66, -22, 40, 56, 14, orange) + line("M44 12Q62 2 64 -18", deepBlue, 9),
      wears: line("M-44 -16Q-26 10 -38 34", orange, 8),
    }),
  );
}

/** A learner's profile picture; index 0 is for guests. */
export function userPicture(index: number): Drawing {
  const voice = ["woman", "man", "girl", "boy"][index % 4] ?? "woman";
  const look = index === 0 ? QO : usualLook(voice, steadyNumber(`face ${index}`, 997));
  // Multiplying by 3 gives eight indexes in a row eight different grounds: index 5 gives 20 % 8 =
  // 4, the fifth color.
  return {
    width: 320,
    height: 320,
    shapes:
      box(0, 0, 320, 320, 0, GROUNDS[(index * 3 + 5) % GROUNDS.length] ?? blue) +
      disc(160, 160, 140, white, 'opacity=".35"') +
      person(look, { x: 160, y: 186, r: 100, way: 0, mood: "happy" }),
  };
}
