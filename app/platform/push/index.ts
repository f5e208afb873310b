/*
 * Hands push calls and their arguments to an exported recorder instead of a push service, so that
 * they can be inspected.
 */
import { CallRecorder } from "../CallRecorder";
import type { Push } from "./types";

export const pushCalls = new CallRecorder();

export const push = {
  start: (appId, onClick) => pushCalls.record("start", appId, onClick),
  logIn: (userId) => pushCalls.record("logIn", userId),
  logOut: () => pushCalls.record("logOut"),
  addTags: (tags) => pushCalls.record("addTags", tags),
} satisfies Push;
