/** Not needed on phones, where the focus only moves within the page in front. */
export const useKeyboardInFront = (_navigation: object) => {};
