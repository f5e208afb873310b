/** The phone gives a whole touch to the view on which it started. */
export const keepTouch = undefined;
