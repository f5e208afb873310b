/*
 * Reads the device facts from Expo and React Native. The ID comes from Android, and the window
 * size is read on each call, so it follows a rotation.
 */
import { getAndroidId } from "expo-application";
import { DeviceType, deviceType, isDevice, osVersion } from "expo-device";
import { Dimensions } from "react-native";
import type { DeviceFacts } from "./types";

export const deviceFacts = {
  isTablet: () => deviceType === DeviceType.TABLET,
  isPhysical: () => isDevice,
  osVersion: () => osVersion ?? undefined,
  id: async () => getAndroidId(),
  windowSize() {
    const { width, height } = Dimensions.get("window");
    return { width, height };
  },
} satisfies DeviceFacts;
