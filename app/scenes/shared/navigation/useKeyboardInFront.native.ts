/** The phone moves its focus on the screen in front alone. */
export const useKeyboardInFront = (_navigation: object) => {};
