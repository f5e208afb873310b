/*
 * Reads the connection state from the browser, which also reports its changes.
 */
import type { Network } from "./types";

export const network = {
  isConnected: async () => navigator.onLine,
  ipAddress: async () => "",
  watch(onChange) {
    // Removing a listener needs the same function that was added, so both events share this one.
    const report = () => onChange(navigator.onLine);
    addEventListener("online", report);
    addEventListener("offline", report);
    return () => {
      removeEventListener("online", report);
      removeEventListener("offline", report);
    };
  },
} satisfies Network;
