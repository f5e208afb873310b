import type { Random } from "./types";

let draw = () => Math.random();

export const random = {
  next: () => draw(),
  uuid: () =>
    "xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx".replace(/x/g, () =>
      Math.floor(draw() * 16).toString(16),
    ),
} satisfies Random;

/** Lets a test repeat a run; without an argument numbers are really random again. */
export function holdRandom(next: () => number = () => Math.random()): void {
  draw = next;
}
