/*
 * Implements the crash reporter by recording each call in `crashReports` under its method's name.
 * `forgetUser` is recorded too, and doesn't remove earlier records.
 */
import { CallRecorder } from "../CallRecorder";
import type { CrashReporter } from "./types";

export const crashReports = new CallRecorder();

export const crashReporter = {
  log: (line) => crashReports.record("log", line),
  setUserId: async (id) => crashReports.record("setUserId", id),
  setAttributes: async (attributes) => crashReports.record("setAttributes", attributes),
  forgetUser: async () => crashReports.record("forgetUser"),
} satisfies CrashReporter;
