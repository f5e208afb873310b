import { activateKeepAwakeAsync, deactivateKeepAwake } from "expo-keep-awake";
import type { KeepAwake } from "./types";

let holds = 0;

export const keepAwake = {
  keepOn() {
    holds += 1;
    const name = `hold${holds}`;
    // Both calls only fail while the app has no window, and then there is no screen to keep on.
    const start = activateKeepAwakeAsync(name).catch(() => undefined);
    return () => void start.then(() => deactivateKeepAwake(name)).catch(() => undefined);
  },
} satisfies KeepAwake;
