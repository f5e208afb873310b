/*
 * Builds the mascot as a list of items from back to front, so later ones cover earlier ones.
 * Callers can add items behind the body or on top of the face.
 */
import { PALETTE } from "../palette";
import { BUBBLE } from "../shapes";
import {
  type Animated,
  disc,
  fill,
  type Item,
  line,
  move,
  oval,
  painted,
  part,
  path,
} from "./document";

const { blue, night, white, coral } = PALETTE;

interface Hero {
  /**
   * Moves the pupils only. The whites of the eyes stay in place.
   */
  look?: Animated;
  /** Frames at which Qo blinks. */
  blinks?: number[];
  mood?: "happy" | "calm";
  behind?: Item[];
  wears?: Item[];
}

const MOUTHS: Record<NonNullable<Hero["mood"]>, Item[]> = {
  happy: [
    path("M-14 10H14C14 20 8 26 0 26C-8 26 -14 20 -14 10Z", fill(night)),
    painted([oval(0, 20.5, 12, 7)], fill(coral)),
  ],
  calm: [line("M-10 13Q0 22 10 13", night, 4.5)],
};

/** Draws Qo, the mascot, at the same scale as in pictures: the body has a radius of 50. */
export const hero = ({
  look = [0, 0],
  blinks = [],
  mood = "happy",
  behind = [],
  wears = [],
}: Hero): Item[] => {
  // Each blink takes 6 frames, so blinks must be in ascending order and further apart than that to
  // keep the keys in order.
  const lids = blinks.length
    ? move(
        ...blinks.flatMap((frame): [number, number[]][] => [
          [frame, [100, 100]],
          [frame + 3, [100, 8]],
          [frame + 6, [100, 100]],
        ]),
      )
    : [100, 100];
  // The anchor is at the height of the eyes, so they close towards their own middle.
  const eyes = part(
    { at: [0, -8], anchor: [0, -8], scale: lids },
    painted([oval(-16, -8, 19, 23), oval(16, -8, 19, 23)], fill(white)),
    part({ at: look }, disc(-16, -7, 5.5, night), disc(16, -7, 5.5, night)),
  );
  return [
    ...behind,
    path(BUBBLE, fill(blue)),
    part({ opacity: 45 }, line("M-38 -14A41 41 0 0 1 -17 -36", white, 5)),
    eyes,
    ...MOUTHS[mood],
    ...wears,
  ];
};
