import { useState } from "react";

/** The space for some content. If it changes, the content is fitted again from its usual size. */
export interface Room {
  width: number;
  height: number;
  /** Settings that change how much is shown. */
  settings?: string;
}

/** `step` tells how much smaller the letters and gaps are, from 0 to `STEPS`. */
const USUAL = {
  room: { width: 0, height: 0 } as Room,
  pictureHeight: Number.POSITIVE_INFINITY,
  step: 0,
};
const STEPS = 8;

const isSame = (one: Room, other: Room) =>
  one.width === other.width && one.height === other.height && one.settings === other.settings;

/**
 * Makes content smaller until it fits: first its picture, then its letters and gaps.
 *
 * Call `shrinkToFit` in a layout effect after each render, so that learners only see the result. It
 * returns true once the size is final. Pass `shrinkage` to the context of the same name.
 */
export function useFitting() {
  const [size, setSize] = useState(USUAL);
  const { pictureHeight, step } = size;

  const shrinkToFit = (contentHeight: number, room: Room, currentPictureHeight = 0): boolean => {
    const textHeight = contentHeight - currentPictureHeight;
    const pictureRoom = room.height - textHeight;
    if (size !== USUAL && !isSame(size.room, room)) setSize(USUAL);
    else if (contentHeight < room.height + 1) return true;
    else if (pictureRoom > 0) {
      // A picture that still has its old height gets no smaller by asking again.
      if (pictureRoom < pictureHeight) setSize({ room, pictureHeight: pictureRoom, step });
    } else if (step < STEPS) {
      // Skips steps that are probably not enough. The height of a text is roughly proportional to the
      // square of its font size, because smaller letters also need fewer lines.
      const next = step + 1 + Math.floor((1 - Math.sqrt(room.height / textHeight)) * STEPS);
      setSize({ room, pictureHeight: 0, step: Math.min(next, STEPS) });
    } else return true;
    return false;
  };
  return { shrinkToFit, pictureHeight, shrinkage: step / STEPS };
}
