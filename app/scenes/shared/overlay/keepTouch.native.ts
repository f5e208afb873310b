/** Not needed on phones: the end of a touch goes to the view where it started. */
export const keepTouch = undefined;
