/*
 * Tests the point counters and the progress against a real database, with the clock fixed at noon.
 */
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { fakeClock } from "@/platform/clock/index.node";
import { QuizEventRoundType } from "@/quiz/events/QuizEventRoundType";
import { DailyGoalSaver } from "@/sync/dailyGoal/DailyGoalSaver";
import { DailyPointsSaver } from "@/sync/dailyGoal/DailyPointsSaver";
import { ANA, signInLearner } from "../testing/signedInLearner";
import { DailyGoalProgressCalculator } from "./DailyGoalProgressCalculator";
import { EarnPointsManager } from "./EarnPointsManager";

/**
 * Months count from 0, so this is 20 August. From noon, 24 hours more is the next day even if the
 * clocks change.
 */
const NOON = new Date(2025, 7, 20, 12).getTime();

beforeEach(async () => {
  fakeClock(() => NOON);
  await signInLearner();
});
afterEach(async () => {
  fakeClock();
  await DatabaseFactory.forceCloseDatabase();
});

test("earned points are kept until the next day", async () => {
  const manager = new EarnPointsManager();
  manager.reset();
  await manager.contentStartPlay();
  await manager.questionAnswered(QuizEventRoundType.WRITE, true, true);
  await manager.questionAnswered(QuizEventRoundType.WRITE, true, false);
  await manager.questionAnswered(QuizEventRoundType.CARD, false, true);
  // Only the started content and the correct caption answer count. A wrong answer and a CARD round
  // add nothing.
  expect(manager.getEarnedPoints()).toBe(40);
  // A new instance has to load the points from storage.
  expect(new EarnPointsManager().getEarnedPoints()).toBe(40);
  fakeClock(() => NOON + 86_400_000);
  expect(manager.getEarnedPoints()).toBe(0);
  expect(new EarnPointsManager().getEarnedPoints()).toBe(0);
});

// For 2 of 30,000 points the result is about 0.007, which is raised to 0.1. 1500 points are capped
// at the goal of 1000 first.
test.each([
  ["0 percent if there is no daily goal", 0, 600, 0],
  ["0 percent if no points were earned", 1000, 0, 0],
  ["0.1 percent, not 0, for 2 of 30,000 points", 30_000, 2, 0.1],
  ["60 percent for 600 of 1000 points", 1000, 600, 60],
  ["100 percent for 1500 of 1000 points", 1000, 1500, 100],
])("the progress towards the daily goal is %s", async (_name, goal, points, progress) => {
  // The calculator uses this shared instance, whose total for today would otherwise carry over
  // from the row before.
  EarnPointsManager.getInstance().reset();
  await new DailyGoalSaver(ANA.user_id).saveGoal(goal, await DatabaseToolsFactory.getUpdater());
  await new DailyPointsSaver().save([points]);
  expect(await new DailyGoalProgressCalculator().getProgress()).toBe(progress);
});
