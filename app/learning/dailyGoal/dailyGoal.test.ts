import { User } from "@/core/session/User";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DatabaseToolsFactory } from "@/database/DatabaseToolsFactory";
import { installDatabase } from "@/database/testing/installDatabase";
import { holdClock } from "@/platform/clock/index.node";
import { QuizEventRoundType } from "@/quiz/QuizEventRoundType";
import { DailyGoalSaver } from "@/sync/dailyGoal/DailyGoalSaver";
import { DailyPointsSaver } from "@/sync/dailyGoal/DailyPointsSaver";
import { UserSaver } from "@/sync/userData/UserSaver";
import { DailyGoalProgressCalculator } from "./DailyGoalProgressCalculator";
import { EarnPointsManager } from "./EarnPointsManager";

const ANA = {
  user_id: 7,
  username: "Ana",
  email: "ana@example.com",
  language_level: 4,
  created: 1,
  role_code: "user",
  primary_lang: "es-en",
};
const NOON = new Date(2025, 7, 20, 12).getTime();

beforeEach(async () => {
  holdClock(() => NOON);
  await installDatabase();
  User.setCurrentFromServer(ANA);
  await new UserSaver((await DatabaseToolsFactory.getAllTools()).inserter).add(ANA);
});
afterEach(async () => {
  holdClock();
  await DatabaseFactory.forceCloseDatabase();
});

test("points add up through a restart, until midnight", () => {
  const manager = new EarnPointsManager();
  manager.reset();
  manager.contentStartPlay();
  manager.questionAnswered(QuizEventRoundType.WRITE, true, true);
  manager.questionAnswered(QuizEventRoundType.WRITE, true, false);
  manager.questionAnswered(QuizEventRoundType.CARD, false, true);
  expect(manager.getEarnedPoints()).toBe(40);
  expect(new EarnPointsManager().getEarnedPoints()).toBe(40);
  holdClock(() => NOON + 86_400_000);
  expect(manager.getEarnedPoints()).toBe(0);
  expect(new EarnPointsManager().getEarnedPoints()).toBe(0);
});

test.each([
  ["no goal", 0, 600, 0],
  ["nothing earned", 1000, 0, 0],
  ["a start that would round to nothing", 30_000, 2, 0.1],
  ["a part", 1000, 600, 60],
  ["more than the goal", 1000, 1500, 100],
])("%s: a goal of %i with %i points is %d percent", async (_name, goal, points, progress) => {
  EarnPointsManager.getInstance().reset();
  await new DailyGoalSaver(ANA.user_id).saveGoal(goal, await DatabaseToolsFactory.getUpdater());
  await new DailyPointsSaver().save([points]);
  expect(await new DailyGoalProgressCalculator().getProgress()).toBe(progress);
});
