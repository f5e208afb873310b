/*
 * Implements the analytics by recording each call in `analyticsCalls` under its method's name, so
 * `valuesOf("track")` returns pairs of event and properties. Only `anonymousId` records nothing
 * and resolves to undefined.
 */
import { CallRecorder } from "../CallRecorder";
import type { Analytics } from "./types";

export const analyticsCalls = new CallRecorder();

export const analytics = {
  start: async (writeKey, settings) => analyticsCalls.record("start", writeKey, settings),
  identify: async (userId, traits) => analyticsCalls.record("identify", userId, traits),
  alias: async (userId) => analyticsCalls.record("alias", userId),
  track: async (event, properties) => analyticsCalls.record("track", event, properties),
  screen: async (name) => analyticsCalls.record("screen", name),
  forget: async () => analyticsCalls.record("forget"),
  anonymousId: async () => undefined,
} satisfies Analytics;
