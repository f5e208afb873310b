/*
 * Implements the bug reporter by recording its calls in `bugReports`. It doesn't react to gestures
 * itself, and `showFeedbackForm` returns false because there is no form to show, though the call
 * is recorded.
 */
import { CallRecorder } from "../CallRecorder";
import type { BugReporter } from "./types";

export const bugReports = new CallRecorder();

export const bugReporter = {
  isListeningToGestures: false,
  start: (settings) => bugReports.record("start", settings),
  log: (line) => bugReports.record("log", line),
  logError: (line) => bugReports.record("logError", line),
  setUserData: (text) => bugReports.record("setUserData", text),
  showWelcome: () => bugReports.record("showWelcome"),
  showFeedbackForm(options) {
    bugReports.record("showFeedbackForm", options);
    return false;
  },
} satisfies BugReporter;
