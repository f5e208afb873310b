/** Phones don't report keys that are pressed outside of text fields. */
export const useHardwareKeys = (_onKey: (key: string) => void) => {};
