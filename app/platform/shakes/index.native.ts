import { DeviceEventEmitter } from "react-native";
import type { Shakes } from "./types";

export const shakes = {
  areTold: true,
  watch(onShake) {
    // Sent by the application's window: see tools/phone/withShakes.js.
    const subscription = DeviceEventEmitter.addListener("deviceShaken", onShake);
    return () => subscription.remove();
  },
} satisfies Shakes;
