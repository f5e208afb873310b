/** Not needed on phones, where learners swipe. */
export const useMouseDrag = (_row: object) => {};
