/*
 * Draws one picture for each known thing, place and person, and finds the picture that fits an
 * English meaning. Both directions must agree on the names: things and people use their plain
 * word, and places get the prefix "at-". Several words may share a place, so "store" leads to
 * "at-shop", and each place is drawn only once.
 */
import { box, disc, group } from "../../../app/assets/draw/shapes";
import type { Scene, Voice } from "../../content/types";
import { lookOf } from "./casting";
import type { Drawing } from "./Drawing";
import { person } from "./people";
import { placeOf, prop } from "./scenes";
import { THINGS, type Thing } from "./things";
import { thingNamed } from "./things/naming";

const PLACES: Record<string, Scene> = {
  beach: "beach",
  bedroom: "bedroom",
  café: "cafe",
  cafe: "cafe",
  classroom: "school",
  countryside: "countryside",
  kitchen: "kitchen",
  "living room": "living-room",
  market: "market",
  museum: "museum",
  office: "office",
  park: "park",
  restaurant: "restaurant",
  school: "school",
  shop: "shop",
  stage: "stage",
  station: "station",
  store: "shop",
  theatre: "stage",
};

const PEOPLE: Record<string, Voice> = {
  boss: "man",
  bride: "woman",
  boy: "boy",
  clown: "man",
  cook: "woman",
  doctor: "woman",
  farmer: "man",
  girl: "girl",
  grandfather: "man",
  grandma: "woman",
  grandmother: "woman",
  grandpa: "man",
  groom: "man",
  king: "man",
  man: "man",
  police: "man",
  professor: "man",
  queen: "woman",
  teacher: "man",
  waiter: "man",
  woman: "woman",
};

const onDisc = (ground: string, light: string, shapes: string): Drawing => ({
  width: 480,
  height: 360,
  shapes: box(0, 0, 480, 360, 0, ground) + disc(240, 180, 158, light) + shapes,
});

const drawThing = (thing: Thing) => onDisc("#bcd7ff", "#d6e6ff", prop(thing, 240, 180, 2.7));

const drawPlace = (scene: Scene): Drawing => {
  // At this scale, the frame of 480 by 360 shows 667 by 500 units of the scene. The shift by -48
  // makes the visible part run from x 67 to 733, so its middle is 400.
  const { back, front } = placeOf(scene);
  return { width: 480, height: 360, shapes: group("translate(-48 0) scale(.72)", back, front) };
};

const drawPerson = (name: string, voice: Voice) => {
  const standing = { x: 240, y: 205, r: 105, way: 0, mood: "happy" } as const;
  return onDisc("#ffe3b3", "#fff1d6", person(lookOf("", name, voice), standing));
};

/** The pictures of words by file name, shared by all languages. */
export const wordPictures = (): [string, Drawing][] => [
  ...Object.keys(THINGS).map((name): [string, Drawing] => [name, drawThing(name as Thing)]),
  ...[...new Set(Object.values(PLACES))].map((scene): [string, Drawing] => [
    `at-${scene}`,
    drawPlace(scene),
  ]),
  ...Object.entries(PEOPLE).map(([name, voice]): [string, Drawing] => [
    name,
    drawPerson(name, voice),
  ]),
];

/** Words to remove from the start of a meaning: in some languages, "in the kitchen" is one word. */
const LEADING = /^(it was |was |is |in |on |onto |at |with |from |to |of )?(an? |the )?/;

/** The file name of the picture for an English word, or for several meanings as in "cup; mug". */
export function pictureOfWord(meaning: string): string | undefined {
  const words = meaning.replace(/\([^)]*\)/g, "").split(/[;,]/);
  const names = words.flatMap((written) => {
    // The order matters: trimming and lower case come first because the pattern is anchored to the
    // start and has only small letters. " In the kitchen" becomes "kitchen", and the next step
    // finds "at-kitchen".
    const word = written.trim().toLowerCase().replace(LEADING, "").replace(/ too$/, "");
    const place = PLACES[word];
    // A place wins over a person, and a person over a thing. An unknown word gives an empty list,
    // which flatMap drops, so a later meaning can still supply the picture.
    return (place && `at-${place}`) ?? (word in PEOPLE ? word : thingNamed(word)) ?? [];
  });
  return names[0];
}
