/*
 * Decides how the speakers of a story look and which details its picture has beyond what its words
 * suggest. lookOf lays three sources over each other: the usual look for the voice, the role found
 * in the speaker's name, and the look set for that speaker in that story. A later source replaces
 * whole fields of an earlier one. contentScene gets the other details through specialOf, by the
 * same slug.
 */
import { box } from "../../../app/assets/draw/shapes";
import { steadyNumber } from "../../content/ids";
import type { Voice } from "../../content/types";
import { type Look, usualLook } from "./people";
import type { Thing } from "./things";

/** Looks that follow from a speaker's name, such as "Grandma" or "Waiter". */
const ROLES: [RegExp, Partial<Look>][] = [
  [
    /grandma|granny|abuela|nonna|\boma\b|grand-m/i,
    { hair: "bun", hairColor: "#e4e9f2", clothes: ["glasses", "earrings"] },
  ],
  [
    /grandpa|granddad|abuelo|nonno|\bopa\b|grand-p/i,
    { hair: "balding", hairColor: "#e4e9f2", clothes: ["glasses", "greyMoustache"] },
  ],
  [
    /professor|profesor|teacher|maestr/i,
    { hair: "balding", hairColor: "#b4c5de", clothes: ["glasses", "greyMoustache", "bowTie"] },
  ],
  [/waiter|camarer|kellner/i, { hair: "short", clothes: ["bowTie"] }],
  [/doctor|médic|arzt|nurse|dentist/i, { clothes: ["glasses", "stethoscope"] }],
  [/boss|jef[ea]|manager|director/i, { hair: "short", clothes: ["glasses", "tie"] }],
  [/polic/i, { hair: "none", clothes: ["policeCap"] }],
  [/bride|\bnovia\b/i, { hair: "long", clothes: ["veil"] }],
  [/groom|\bnovio\b/i, { hair: "short", clothes: ["bowTie", "flower"] }],
  [/clown|payaso/i, { hair: "curls", hairColor: "#fe9a12", clothes: ["redNose", "bowTie"] }],
  [/guide|guía|driver|conductor|revisor|taxi/i, { hair: "none", clothes: ["cap"] }],
  [/host|presenter|locutor|radio|reporter/i, { hair: "curls", clothes: ["headset"] }],
  [/cook|\bchef|cociner|koch/i, { hair: "none", clothes: ["chefHat"] }],
  [/\bking|queen|prince|\brey\b|reina/i, { clothes: ["crown"] }],
  [/farmer|granjer|campesin/i, { hair: "none", clothes: ["hat", "beard"] }],
];

interface Special {
  /**
   * The keys must equal the speaker's name in the captions. Fields left out keep their derived
   * value: Leo's hair style and clothes are set, but his colors still follow from his name.
   */
  looks?: Record<string, Partial<Look>>;
  /** Speakers who aren't people. */
  actors?: Record<string, Thing>;
  /** A thing or animal that stands among the people and says nothing. */
  guest?: Thing;
  /** The thing in the foreground; null for none. By default, it is chosen by the story's words. */
  object?: Thing | null;
  /** Drawn on the wall behind everybody. */
  behind?: string;
}

/** Details of the pictures that can't be derived from the words of a story. */
const SPECIAL: Record<string, Special> = {
  "1-coffee": {
    looks: { Leo: { hair: "short", clothes: ["moustache", "bowTie"] } },
    object: "coffee",
  },
  "3-diet": { object: "cake" },
  "4-cat": { guest: "cat", object: "computer" },
  "5-museum": { object: null, behind: box(368, 84, 64, 64, 2, "#ffffff") },
  "6-punctual": { object: "alarm" },
  "101-grandma": { actors: { Rita: "phone" }, object: null },
  "102-tomato": {
    looks: {
      Lola: { hair: "bun", clothes: ["earrings", "scarf"] },
      Paco: { hair: "curls", hairColor: "#fe9a12", clothes: ["bowTie"] },
    },
    object: "tomato",
  },
  "103-cow": { guest: "cow", object: null },
  "104-soup": { object: "soup" },
  "105-homework": { guest: "dog", object: "book" },
  "106-weather": { object: "umbrella" },
  "107-tortilla": { object: "omelette" },
  "108-trumpet": { object: "trumpet" },
  "109-yoghurt": { object: "yoghurt" },
  "110-kings": { guest: "horse", object: "letter" },
  "111-wedding": { object: "microphone" },
  "112-island": { guest: "monkey", object: "bottle" },
  "113-torta": { object: "sandwich" },
  "114-bolero": { looks: { Félix: { hair: "curls", clothes: ["moustache", "bowTie"] } } },
  "115-hen": { object: "chicken" },
  "116-bulb": { object: "lightbulb" },
  "117-colleague": { object: "coffeemachine" },
  "118-tree": {
    looks: { Baltasar: { color: "#b97a4a", hair: "none", clothes: ["treetop"] } },
    object: null,
  },
};

/**
 * A story without an entry gets an empty object, so callers can read the fields without a check.
 */
export const specialOf = (slug: string): Special => SPECIAL[slug] ?? {};

/**
 * Pieces that lookOf takes off women and girls, whether they come from the usual look or from a
 * role.
 */
const MEN_ONLY: Look["clothes"] = ["moustache", "greyMoustache", "beard", "bowTie"];

export function lookOf(slug: string, name: string, voice: Voice): Look {
  // The first matching row wins, so the order of ROLES matters: "Radio boss" gets the glasses and
  // tie of a boss, not a headset.
  const role = ROLES.find(([names]) => names.test(name))?.[1];
  // The role's clothes replace the usual ones and aren't added to them. A "Waiter" with a man's
  // voice has short hair and a bow tie, but keeps the colors that follow from his name.
  const look = { ...usualLook(voice, steadyNumber(name, 997)), ...role };
  // The pattern isn't tied to the start or end, so a voice with a number, such as "woman2",
  // matches too. "man" alone doesn't.
  if (/woman|girl/.test(voice)) {
    // filter makes a new array. The old one belongs to ROLES or to the usual looks and is shared,
    // so it must not be changed in place. A teacher with a woman's voice keeps the glasses and
    // loses the moustache and bow tie.
    look.clothes = look.clothes.filter((piece) => !MEN_ONLY.includes(piece));
    if (look.hair === "balding") look.hair = "bun";
  }
  // Laid on last and therefore not filtered: what a story sets for a speaker holds for any voice.
  // Without an entry, the spread adds nothing.
  return { ...look, ...SPECIAL[slug]?.looks?.[name] };
}
