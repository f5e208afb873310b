/*
 * Draws numbers from `Math.random` and UUIDs from Expo's crypto module.
 */
import { randomUUID } from "expo-crypto";
import type { Random } from "./types";

export const random = {
  next: () => Math.random(),
  uuid: () => randomUUID(),
} satisfies Random;
