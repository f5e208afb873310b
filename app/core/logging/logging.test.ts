/*
 * Checks where log lines and user data end up, by reading the calls that the platform fakes have
 * recorded. The recorded calls and console spies are cleared before each test, and the build facts
 * are set again after it, so developer mode from one test doesn't reach the next.
 */
import { bugReports } from "@/platform/bugReporter";
import { fakeBuildFacts } from "@/platform/build/index.node";
import { crashReports } from "@/platform/crashReporter";
import { fakeKeyValues } from "@/platform/keyValue/index.node";
import { BROADCAST_EVENTS } from "../events/BROADCAST_EVENTS";
import { eventBus } from "../events/eventBus";
import { LogTag } from "../shared/LogTag";
import { DevToolsStore } from "../stores/DevToolsStore";
import { InstabugManager } from "./InstabugManager";
import { LogFactory } from "./LogFactory";
import { OuterLog } from "./OuterLog";

/**
 * "log" must stay last, because the first test expects just the last line in the bug reports.
 */
const levels = ["warning", "success", "error", "special", "log"] as const;
/**
 * The expected call counts below follow this order. The empty implementations keep the lines out
 * of the test output.
 */
const consoles = (["log", "warn", "error"] as const).map((name) =>
  vi.spyOn(console, name).mockImplementation(() => {}),
);

beforeEach(() => {
  fakeKeyValues();
  // Empties the existing array instead of replacing it, so other references to it see the change
  // too.
  for (const reports of [crashReports, bugReports]) reports.calls.length = 0;
  for (const spy of consoles) spy.mockClear();
});
afterEach(() => fakeBuildFacts());

test("only log lines from `log()` reach bug reports", () => {
  const heard: string[] = [];
  const logger = new OuterLog((line) => heard.push(line));
  for (const level of levels) logger[level](level, [LogTag.DATABASE, LogTag.LANGUAGE]);
  const lines = levels.map((level) => `[DATABASE][LANGUAGE] ${level}`);
  expect(heard).toEqual(lines);
  expect(crashReports.valuesOf("log").flat()).toEqual(lines);
  expect(bugReports.valuesOf("log").flat()).toEqual(lines.slice(-1));
  // "success", "special" and "log" share `console.log`, which makes three calls. "warning" and
  // "error" have one each.
  expect(consoles.map((spy) => spy.mock.calls.length)).toEqual([3, 1, 1]);
  logger.log("no tags");
  expect(heard.slice(-1)).toEqual(["no tags"]);
});

test("log lines are only saved to a file if developer mode and the floating log are turned on", async () => {
  const refreshed = vi.fn();
  const leave = eventBus.on(BROADCAST_EVENTS.DEVTOOLS.LOGS_REFRESHED, refreshed);
  await LogFactory.putLogsIntoTheFile("not in developer mode");
  fakeBuildFacts({ isDeveloperMode: true });
  await LogFactory.putLogsIntoTheFile("not floating");
  DevToolsStore.getState().toggleShowFloatingLogs();
  // Both lines so far were dropped before the event is sent: the first without developer mode, the
  // second with the floating log still off.
  expect(refreshed).not.toHaveBeenCalled();
  expect(await LogFactory.getSavedLogs()).toBe("-- EMPTY LOGS --");
  await LogFactory.putLogsIntoTheFile("kept");
  expect(await LogFactory.getSavedLogs()).toBe("kept\n");
  await LogFactory.clearSavedLogs();
  // The second call finds no file to delete, but still sends the event.
  await LogFactory.clearSavedLogs();
  expect(await LogFactory.getSavedLogs()).toBe("-- EMPTY LOGS --");
  leave();
  // One event comes from the saved line and two from the clearing.
  expect(refreshed).toHaveBeenCalledTimes(3);
});

test("the welcome message is shown once to each user", () => {
  // Users 1 and 2 each see it on their first call, and the two repeated calls for user 1 show
  // nothing.
  for (const id of [1, 1, 2, 1]) InstabugManager.showWelcome(id);
  expect(bugReports.valuesOf("showWelcome")).toHaveLength(2);
});

test("a bug report contains the user's data and extra lines", () => {
  const user = { id: 7, name: "Ana", email: "ana@example.org" };
  InstabugManager.setBasicUserData(user, [{ title: "Tag", value: "video-12" }]);
  expect(bugReports.valuesOf("setUserData")).toEqual([
    ["\nLanguage: en-en\nUserId: 7\nUserName: Ana\nEmail: ana@example.org\nTag: video-12"],
  ]);
});
