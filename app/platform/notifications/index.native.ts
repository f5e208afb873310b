import { getPermissionsAsync, requestPermissionsAsync } from "expo-notifications";
import type { LocalNotifications } from "./types";

export const notifications = {
  permission: async () => (await getPermissionsAsync()).status,
  requestPermission: async () => (await requestPermissionsAsync()).status,
} satisfies LocalNotifications;
