import { SAMPLE_PASSWORD } from "../../../standin/control/sampleAccounts";
import { createStandin, type Standin } from "../../../standin/createStandin";
import { totalPoints } from "../../../standin/state/points";
import { Device } from "../../../standin/testing/Device";
import { signInBusyLearner } from "../../auth/testing/signInBusyLearner";

/**
 * Shared with learnElsewhere and exchangePoints, which therefore work only after startLearning.
 */
let standin: Standin;
afterEach(() => standin.close());

/** Signs in as Ben, who has 220 of 500 points today and a streak of 4 days. */
async function startLearning(refusedCall?: string) {
  standin = await createStandin();
  const { LoginProgressController } = await signInBusyLearner(standin);
  // Injected after the sign-in itself, so that only the loading that follows it meets the refused
  // call.
  if (refusedCall) standin.control.injectFault(refusedCall, { kind: "refuse" });
  await new LoginProgressController(() => {}).run();
  const { DailyGoalController } = await import("./DailyGoalController");
  const { DailyGoalStore } = await import("@/core/stores/DailyGoalStore");
  const { EarnPointsManager } = await import("./EarnPointsManager");
  const { timers } = await import("@/platform/timers");
  const earn = () => EarnPointsManager.getInstance().contentStartPlay();
  // Plays one item and then loads the page, so the page has at least 20 new points to report.
  const endContent = async () => {
    await earn();
    return new DailyGoalController({ entityTag: null }).syncAndLoad();
  };
  // Reads only the store, so it shows what a page would show at this moment and not what the
  // server knows.
  const today = () => {
    const { dailyGoalData, statistic, week } = DailyGoalStore.getState();
    const { points, streak } = dailyGoalData;
    const day = week.find(({ isCurrent }) => isCurrent)?.status;
    return { points, streak, best: statistic.bestStreak, day };
  };
  const total = () => DailyGoalStore.getState().statistic.points;
  return { earn, endContent, today, total, timers };
}

async function learnElsewhere(points: number): Promise<void> {
  const other = new Device(standin);
  await other.signIn("ben@example.com", SAMPLE_PASSWORD);
  const now = new Date();
  // toISOString gives the date in UTC, so the time is shifted first to get the local date. At
  // 00:30 in a zone two hours east of UTC, the offset is -120: adding 120 minutes to 22:30 UTC of
  // the day before gives 00:30 of the local day.
  const date = new Date(now.getTime() - now.getTimezoneOffset() * 60_000).toISOString();
  const row = { points, date: date.slice(0, 10), timestamp: 1 };
  // getTimezoneOffset is negative east of UTC, so the sign is turned: -120 becomes 120.
  const minutesEast = -now.getTimezoneOffset();
  await other.call("user-daily-goal", { "client-time-zone": minutesEast, points: [row], date: 0 });
}

test("points from two devices count towards the same daily goal", async () => {
  const { endContent, today } = await startLearning();
  expect(await endContent()).toEqual({ lastGainedPoints: 20, lastProgress: 0 });
  // 220 and 20 points. That is 48 percent of 500, which the next page returns as its last
  // progress.
  expect(today()).toEqual({ points: 240, streak: 4, best: 4, day: "current" });
  await learnElsewhere(240);
  expect(await endContent()).toEqual({ lastGainedPoints: 20, lastProgress: 48 });
  // 240 from here, 240 from the other device and 20 new points reach exactly 500, so the streak
  // grows by one day.
  expect(today()).toEqual({ points: 500, streak: 5, best: 5, day: "completed" });
  expect(await endContent()).toEqual({ lastGainedPoints: 20, lastProgress: 100 });
  // More points on a day that is already completed don't lengthen the streak again.
  expect(today()).toMatchObject({ points: 520, streak: 5 });
});

test("the daily goal doesn't count as reached if the sign-in couldn't load the user data", async () => {
  const { today } = await startLearning("get-user-data");
  // The streak of 4 arrives although the user data is refused. Today must stay open, even though
  // the sign-in couldn't load that data.
  expect(today()).toMatchObject({ streak: 4, day: "current" });
});

test("points are sent to the server even if the learner never opens the daily-goal page", async () => {
  const { endContent, earn, total } = await startLearning();
  const { sendPointsAfterStudying } = await import("./sendPointsAfterStudying");
  const { StudyingStore } = await import("@/core/stores/StudyingStore");
  const { AuthFactory } = await import("@/auth/AuthFactory");
  const before = total();
  const ben = standin.state.accounts.withEmail("ben@example.com");
  const told = () => totalPoints(standin.state, Number(ben?.id));
  const endWatch = sendPointsAfterStudying();
  StudyingStore.getState().open();
  await earn();
  // The store counts the points at once, before the server has heard of them.
  expect(total()).toBe(before + 20);
  StudyingStore.getState().close();
  // Closing the study screen starts the sending in the background, so the server's total has to be
  // polled.
  await vi.waitFor(() => expect(told()).toBe(before + 20));
  endWatch();
  // The 20 points sent in the background are still new to the page, which hasn't been shown since.
  // Together with the item played here that makes 40.
  expect(await endContent()).toMatchObject({ lastGainedPoints: 40 });
  await earn();
  await AuthFactory.getLogoutManager().logout();
  // Three items at 20 points. There is no polling here, so the logout has to send the last 20
  // before it resolves.
  expect(told()).toBe(before + 60);
});

test("points aren't sent twice if the learner leaves the daily-goal page before the server responds", async () => {
  const { endContent, today, timers } = await startLearning();
  const { sendPointsAfterStudying } = await import("./sendPointsAfterStudying");
  const { StudyingStore } = await import("@/core/stores/StudyingStore");
  const { SyncStateStore } = await import("@/core/stores/SyncStateStore");
  const { ApiAccessDailyGoal } = await import("@/sync/requests/ApiAccessDailyGoal");
  const calls = vi.spyOn(ApiAccessDailyGoal, "getDailyGoalRequest");
  // Ends the page's longest wait at once, so syncAndLoad returns while the slow request is still
  // under way.
  vi.spyOn(timers, "wait").mockResolvedValue();
  standin.control.injectFault("user-daily-goal", { kind: "slow", ms: 300 });
  const endWatch = sendPointsAfterStudying();
  StudyingStore.getState().open();
  await endContent();
  // Leaving the study screen would normally send points too, but here the page's request is still
  // running.
  StudyingStore.getState().close();
  await vi.waitFor(() => expect(today()).toMatchObject({ points: 240 }));
  // Without this wait, a second request could start after the calls have been counted.
  await vi.waitFor(() => expect(SyncStateStore.getState().isSyncing).toBe(false));
  endWatch();
  expect(calls).toHaveBeenCalledTimes(1);
});

test("points earned offline aren't added again by the next sync", async () => {
  const { endContent, total } = await startLearning();
  const before = total();
  standin.control.injectFault("*", { kind: "refuse" }, 1000);
  await endContent();
  expect(total()).toBe(before + 20);
  standin.control.faults.clear();
  const { SynchronizeManager } = await import("@/sync/SynchronizeManager");
  const { SyncSpot } = await import("@/sync/SyncSpot");
  // `FOREGROUND_CRITICAL` only loads the user data.
  for (const spot of [SyncSpot.FOREGROUND_CRITICAL, SyncSpot.All]) {
    // The total must not depend on whether the points have been sent: first the server's old total
    // plus 20 unsent points, then a total that includes them with nothing left to add.
    await SynchronizeManager.getInstance().sync(spot);
    expect(total()).toBe(before + 20);
  }
});

test("the streak doesn't change until the next sync", async () => {
  const { earn, endContent, today } = await startLearning();
  const { sendPointsAfterStudying } = await import("./sendPointsAfterStudying");
  const { StudyingStore } = await import("@/core/stores/StudyingStore");
  const { fakeClock } = await import("@/platform/clock/index.node");
  const { DailyGoalManager } = await import("./DailyGoalManager");
  standin.control.injectFault("*", { kind: "refuse" }, 1000);
  const endWatch = sendPointsAfterStudying();
  StudyingStore.getState().open();
  // 14 items take the points from 220 to 500, which completes the day on this device alone.
  for (let points = 220; points < 500; points += 20) await earn();
  StudyingStore.getState().close();
  // The week follows the local progress, while the streak waits for the server because other
  // devices may count too.
  await vi.waitFor(() => expect(today()).toMatchObject({ streak: 4, day: "completed" }));
  endWatch();

  // Two days on, with no points for that day, the current day is open again. The streak still
  // stays at 4 because showToday never changes it.
  const later = Date.now() + 2 * 86_400_000;
  fakeClock(() => later);
  await new DailyGoalManager().showToday();
  expect(today()).toMatchObject({ streak: 4, best: 4, day: "current" });

  // Back on the first day, the server gets the 280 stored points and 20 new ones: 220 + 300 = 520.
  fakeClock();
  standin.control.faults.clear();
  await endContent();
  expect(today()).toEqual({ points: 520, streak: 5, best: 5, day: "completed" });
});

test("the daily-goal page sends 0 points to the server if there are no new points", async () => {
  const { earn } = await startLearning();
  const { DailyGoalController } = await import("./DailyGoalController");
  const { ApiAccessDailyGoal } = await import("@/sync/requests/ApiAccessDailyGoal");
  const calls = vi.spyOn(ApiAccessDailyGoal, "getDailyGoalRequest");
  const endQuiz = () => new DailyGoalController({ entityTag: null }).syncAndLoad();
  await earn();
  expect(await endQuiz()).toMatchObject({ lastGainedPoints: 20 });
  expect(await endQuiz()).toMatchObject({ lastGainedPoints: 0 });
  // The second argument of each request holds the rows of points.
  const sent = calls.mock.calls.map(([, rows]) => rows);
  // Arrays have to match in length as well, so this also proves that there were two requests with
  // one row each.
  expect(sent).toMatchObject([[{ points: 20 }], [{ points: 0 }]]);
});

test("new points are shown even if the server responds late", async () => {
  const { endContent, today, timers } = await startLearning();
  vi.spyOn(timers, "wait").mockResolvedValue();
  standin.control.injectFault("user-daily-goal", { kind: "slow", ms: 300 });
  await endContent();
  // Without a response, showToday updates only the progress. The number of points stays at 220
  // until the server's answer is stored.
  expect(today()).toMatchObject({ points: 220 });
  await vi.waitFor(() => expect(today()).toMatchObject({ points: 240 }));
});

test("a streak that has grown on another device updates the best streak", async () => {
  const { today } = await startLearning();
  // 220 + 280 reaches the goal of 500 without an item being played on this device.
  await learnElsewhere(280);
  const { SynchronizeManager } = await import("@/sync/SynchronizeManager");
  const { SyncUnit } = await import("@/sync/SyncUnit");
  await SynchronizeManager.getInstance().syncUnit(SyncUnit.DAILY_GOAL);
  // The response to a points sync has no best streak, so it is raised to the current streak: the
  // larger of 4 and 5.
  expect(today()).toMatchObject({ streak: 5, best: 5 });
});

/** Starts sending points to a slow server. `end` resolves when its response has been saved. */
async function exchangePoints(): Promise<{ end: Promise<void> }> {
  const { SynchronizeManager } = await import("@/sync/SynchronizeManager");
  const { SyncUnit } = await import("@/sync/SyncUnit");
  // Spied on before the sync starts, so that the arrival of the request can't be missed.
  const calls = vi.spyOn(standin.control.faults, "take");
  standin.control.injectFault("user-daily-goal", { kind: "slow", ms: 500 });
  const end = SynchronizeManager.getInstance().syncUnit(SyncUnit.DAILY_GOAL);
  // Returns only once the request has reached the server, so what the caller does next falls
  // between request and response.
  await vi.waitFor(() => expect(calls).toHaveBeenCalledWith("user-daily-goal"));
  // Wrapped in an object because an async function that returns a bare promise waits for it. The
  // caller would then get control only after the response.
  return { end };
}

test("points in a response that arrives after midnight count for yesterday", async () => {
  await startLearning();
  const { DailyGoalStore } = await import("@/core/stores/DailyGoalStore");
  const { PointsFetcher } = await import("@/sync/dailyGoal/PointsFetcher");
  const { fakeClock } = await import("@/platform/clock/index.node");
  const exchange = await exchangePoints();
  // Computed once, so the fake clock stands still exactly 24 hours ahead.
  const tomorrow = Date.now() + 86_400_000;
  fakeClock(() => tomorrow);
  await exchange.end;
  // The points of the late response keep the day they were earned on, so the new day starts with
  // none.
  expect(await new PointsFetcher().fetchEarnedTodayPointsSum()).toBe(0);
  const { dailyGoalData, week } = DailyGoalStore.getState();
  expect(dailyGoalData.progress).toBe(0);
  const name = new Date(tomorrow).toLocaleDateString("en-US", { weekday: "short" });
  // The week has to move on as well: its current day must carry the new day's short name, such as
  // Tue.
  expect(week.find(({ isCurrent }) => isCurrent)?.name).toBe(name);
});

test("a streak freeze that is bought during a sync stays active", async () => {
  const { total } = await startLearning();
  const { FreezeManager } = await import("./FreezeManager");
  const before = total();
  const exchange = await exchangePoints();
  // Bought while the earlier sync is still waiting. Its response must neither switch the freeze
  // off nor bring back the 1000 points.
  await new FreezeManager().buyFreeze();
  await exchange.end;
  expect(new FreezeManager().isActive()).toBe(true);
  expect(total()).toBe(before - 1000);
});

test("a streak freeze costs points only once, even if the request is sent twice", async () => {
  const { total } = await startLearning();
  const { FreezeManager } = await import("./FreezeManager");
  const { ApiAccessDailyGoal } = await import("@/sync/requests/ApiAccessDailyGoal");
  const before = total();
  // Kept before the spy replaces it, because the mock would otherwise call itself without end.
  const buy = ApiAccessDailyGoal.buyFreeze;
  vi.spyOn(ApiAccessDailyGoal, "buyFreeze").mockImplementation(() => buy().then(buy));
  await new FreezeManager().buyFreeze();
  expect(new FreezeManager().isActive()).toBe(true);
  // 1000 points less and not 2000, although two requests reached the server one after the other.
  expect(total()).toBe(before - 1000);
});
