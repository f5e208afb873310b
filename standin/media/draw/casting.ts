import { box } from "../../../app/assets/draw/shapes";
import { steadyNumber } from "../../content/ids";
import type { Voice } from "../../content/types";
import { type Look, usualLook } from "./people";
import type { Thing } from "./things";

/** Some names say what their bearer looks like. */
const ROLES: [RegExp, Partial<Look>][] = [
  [
    /grandma|granny|abuela|nonna|oma|grand-m/i,
    { hair: "bun", hairColour: "#e4e9f2", clothes: ["glasses", "earrings"] },
  ],
  [
    /grandpa|granddad|abuelo|nonno|opa|grand-p/i,
    { hair: "balding", hairColour: "#e4e9f2", clothes: ["glasses", "greyMoustache"] },
  ],
  [
    /professor|profesor|teacher|maestr/i,
    { hair: "balding", hairColour: "#b4c5de", clothes: ["glasses", "greyMoustache", "bowTie"] },
  ],
  [/waiter|camarer|kellner/i, { hair: "short", clothes: ["bowTie"] }],
  [/doctor|médic|arzt|nurse|dentist/i, { clothes: ["glasses", "stethoscope"] }],
  [/boss|jef[ea]|manager|director|chef$/i, { hair: "short", clothes: ["glasses", "tie"] }],
  [/guide|guía|police|polic|driver|conductor|revisor|taxi/i, { hair: "none", clothes: ["cap"] }],
  [/host|presenter|locutor|radio|reporter/i, { hair: "curls", clothes: ["headset"] }],
  [/cook|cociner|koch/i, { hair: "none", clothes: ["chefHat"] }],
  [/king|queen|prince|\brey\b|reina/i, { clothes: ["crown"] }],
  [/farmer|granjer|campesin/i, { hair: "none", clothes: ["hat", "beard"] }],
];

interface Special {
  looks?: Record<string, Partial<Look>>;
  /** Cats, phones and others who speak without being people. */
  actors?: Record<string, Thing>;
  things?: Thing[];
  /** Drawn on the wall behind everybody. */
  behind?: string;
}

/** Stories whose people or things can't be told from their words. */
const SPECIAL: Record<string, Special> = {
  "1-coffee": {
    looks: { Leo: { hair: "short", clothes: ["moustache", "bowTie"] } },
    things: ["coffee"],
  },
  "3-diet": { things: ["cake"] },
  "4-cat": { things: ["cat", "computer"] },
  "5-museum": { things: [], behind: box(368, 84, 64, 64, 2, "#ffffff") },
  "6-punctual": { things: ["alarm", "microphone"] },
  "101-grandma": { things: [], actors: { Rita: "phone" } },
};

export const specialOf = (slug: string): Special => SPECIAL[slug] ?? {};

export function lookOf(slug: string, name: string, voice: Voice): Look {
  const role = ROLES.find(([names]) => names.test(name))?.[1];
  return { ...usualLook(voice, steadyNumber(name, 997)), ...role, ...SPECIAL[slug]?.looks?.[name] };
}
