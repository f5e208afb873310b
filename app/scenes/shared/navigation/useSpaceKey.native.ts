/** Not needed on phones: the system itself presses the focused control. */
export const useSpaceKey = () => {};
