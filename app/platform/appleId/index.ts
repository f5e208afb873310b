import type { AppleId } from "./types";

/** Neither Android nor browsers have it: an application for Apple's devices brings its own. */
export const appleId = {
  isAvailable: () => false,
  signIn: async (_nonce: string) => undefined,
} satisfies AppleId;
