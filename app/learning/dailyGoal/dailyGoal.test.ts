import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { fakeClock } from "@/platform/clock/index.node";
import { QuizEventRoundType } from "@/quiz/events/QuizEventRoundType";
import { DailyGoalSaver } from "@/sync/dailyGoal/DailyGoalSaver";
import { DailyPointsSaver } from "@/sync/dailyGoal/DailyPointsSaver";
import { ANA, signInLearner } from "../testing/signedInLearner";
import { DailyGoalProgressCalculator } from "./DailyGoalProgressCalculator";
import { EarnPointsManager } from "./EarnPointsManager";

const NOON = new Date(2025, 7, 20, 12).getTime();

beforeEach(async () => {
  fakeClock(() => NOON);
  await signInLearner();
});
afterEach(async () => {
  fakeClock();
  await DatabaseFactory.forceCloseDatabase();
});

test("earned points survive a restart and are reset at midnight", async () => {
  const manager = new EarnPointsManager();
  manager.reset();
  await manager.contentStartPlay();
  await manager.questionAnswered(QuizEventRoundType.WRITE, true, true);
  await manager.questionAnswered(QuizEventRoundType.WRITE, true, false);
  await manager.questionAnswered(QuizEventRoundType.CARD, false, true);
  expect(manager.getEarnedPoints()).toBe(40);
  expect(new EarnPointsManager().getEarnedPoints()).toBe(40);
  fakeClock(() => NOON + 86_400_000);
  expect(manager.getEarnedPoints()).toBe(0);
  expect(new EarnPointsManager().getEarnedPoints()).toBe(0);
});

test.each([
  [0, 600, 0, "no goal"],
  [1000, 0, 0, "no points"],
  [30_000, 2, 0.1, "never rounded down to 0"],
  [1000, 600, 60, "a part of the goal"],
  [1000, 1500, 100, "never more than 100"],
])(
  "with a daily goal of %i points, %i points are %d percent (%s)",
  async (goal, points, progress) => {
    EarnPointsManager.getInstance().reset();
    await new DailyGoalSaver(ANA.user_id).saveGoal(goal, await DatabaseToolsFactory.getUpdater());
    await new DailyPointsSaver().save([points]);
    expect(await new DailyGoalProgressCalculator().getProgress()).toBe(progress);
  },
);
