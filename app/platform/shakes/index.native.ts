import { DeviceEventEmitter } from "react-native";
import type { Shakes } from "./types";

export const shakes = {
  areTold: true,
  watch(onShake) {
    // This event comes from native code that `tools/android/withShakeDetector.js` adds to the app.
    const subscription = DeviceEventEmitter.addListener("deviceShaken", onShake);
    return () => subscription.remove();
  },
} satisfies Shakes;
