import { FOOD } from "./food";
import { HOME } from "./home";
import { LIVING } from "./living";
import { OUTSIDE } from "./outside";
import { STORIES } from "./stories";

/** Things in a square from -50 to 50, by their plain English name. */
export const THINGS = { ...FOOD, ...HOME, ...OUTSIDE, ...LIVING, ...STORIES };
export type Thing = keyof typeof THINGS;
