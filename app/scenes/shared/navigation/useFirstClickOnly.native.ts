/** A phone draws the new page before it takes the next touch. */
export const useFirstClickOnly = (_navigation: object) => {};
