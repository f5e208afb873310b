import { face, group } from "../../../app/assets/draw/shapes";
import type { Caption, Content } from "../../content/types";
import { lookOf, specialOf } from "./casting";
import { person, QO, shadowAt } from "./people";
import { placeOf, prop } from "./scenes";
import { THINGS, type Thing } from "./things";
import { LIVING } from "./things/living";
import { thingsIn } from "./things/naming";
import { weatherOf } from "./weather";

/** The positions of one, two or three people, and the radius of their bodies in each case. */
const PLACES = [[400], [262, 538], [205, 400, 595]];
const SIZES = [112, 100, 82];
const GROUND = 396;
const GUESTS: Thing[] = ["duck", "elephant", "monkey"];

const isAlive = (thing: Thing) => Object.hasOwn(LIVING, thing) || GUESTS.includes(thing);

export interface ContentScene {
  shapes: string;
  /** The people from left to right, with their positions. The narrator's name is empty. */
  people: { name: string; x: number }[];
}

/** Draws a thing or animal that takes part like a person. Things without a face get one. */
function actor(thing: Thing, x: number, r: number, index: number): string {
  const look = isAlive(thing) ? "" : group("translate(0 -4) scale(.48)", face({ mood: "happy" }));
  return `${shadowAt(x, GROUND, r)}<g class="person" id="person-${index}">${group(
    `translate(${x} ${GROUND - r * 1.02}) scale(${r / 46})`,
    THINGS[thing],
    look,
  )}</g>`;
}

function speakersOf(captions: Caption[]): Caption[] {
  const bySpeaker = new Map(captions.map((caption) => [caption.speaker, caption]));
  bySpeaker.delete("");
  return [...bySpeaker.values()].slice(0, 3);
}

/** Draws an item's scene. It needs English texts, whose words decide what is in the picture. */
export function contentScene({ slug, scene, title, about, captions }: Content): ContentScene {
  const special = specialOf(slug);
  const lines = captions.map((caption) => caption.translation).join(" ");
  const things = thingsIn(`${title} ${title} ${title} ${about} ${lines}`);
  const speakers = speakersOf(captions);
  const hasRoom = speakers.length < 2;
  const animal = special.guest ?? (hasRoom ? things.find(isAlive) : undefined);
  if (hasRoom && !animal) speakers.unshift({ speaker: "" } as Caption);

  const count = speakers.length + (animal ? 1 : 0);
  const r = SIZES[count - 1] ?? 0;
  const people = speakers.map(({ speaker }, i) => ({
    name: speaker,
    x: PLACES[count - 1]?.[i] ?? 0,
  }));
  const drawn = people.map(({ name, x }, index) => {
    const thing = special.actors?.[name];
    if (thing) return actor(thing, x, r, index);
    const look = name ? lookOf(slug, name, speakers[index]?.voice ?? "narrator") : QO;
    const mood = index % 2 ? "calm" : "happy";
    return person(look, { x, y: GROUND - r, r, way: Math.sign(400 - x), index, mood });
  });
  if (animal) {
    // The animal takes the narrator's place: it moves while the narrator speaks.
    const x = PLACES[count - 1]?.at(-1) ?? 0;
    drawn.push(actor(animal, x, r, people.length));
    people.push({ name: "", x });
  }

  const weather = weatherOf(scene, `${title} ${about}`);
  const { back, front } = placeOf(scene, weather);
  const object = special.object ?? things.find((thing) => !isAlive(thing));
  const inFront =
    object && special.object !== null ? shadowAt(400, 455, 70) + prop(object, 400, 396, 1.5) : "";
  return { shapes: [back, special.behind, ...drawn, front, inFront].join(""), people };
}
