import { FOOD } from "./food";
import { HOME } from "./home";
import { LIVING } from "./living";
import { OUTSIDE } from "./outside";
import { STORIES } from "./stories";

/** Drawings of things by their English name, each within a square from -50 to 50. */
export const THINGS = { ...FOOD, ...HOME, ...OUTSIDE, ...LIVING, ...STORIES };
export type Thing = keyof typeof THINGS;
