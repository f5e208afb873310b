import { activateKeepAwakeAsync, deactivateKeepAwake } from "expo-keep-awake";
import type { ScreenLight } from "./types";

let holds = 0;

export const screenLight = {
  keepOn() {
    holds += 1;
    const name = `hold${holds}`;
    // Both fail only while the application has no window, whose screen it would be.
    const start = activateKeepAwakeAsync(name).catch(() => undefined);
    return () => void start.then(() => deactivateKeepAwake(name)).catch(() => undefined);
  },
} satisfies ScreenLight;
