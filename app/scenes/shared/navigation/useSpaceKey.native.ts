/** The phone presses what has its focus with any key of its own. */
export const useSpaceKey = () => {};
