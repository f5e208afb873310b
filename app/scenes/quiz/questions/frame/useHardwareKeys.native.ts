/** Phones have no event for keys outside of a text field. */
export const useHardwareKeys = (_onKey: (key: string) => void) => {};
