import type { AppleId } from "./types";

/**
 * Not available on Android and in browsers. An iOS version of the app needs its own implementation.
 */
export const appleId = {
  isAvailable: () => false,
  signIn: async (_nonce: string) => undefined,
} satisfies AppleId;
