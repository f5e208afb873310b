/** Fingers need no help. */
export const useMouseDrag = (_row: object) => {};
