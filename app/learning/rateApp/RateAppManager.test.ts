/*
 * Tests when the rating question is due and how the answers affect it. The helpers create a new
 * manager for each step, so what was counted must pass through storage to have an effect.
 */
import { EntityType } from "@/core/shared/EntityType";
import { CoursesFetcher } from "@/database/courses/CoursesFetcher";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { Entity } from "@/database/entities/Entity";
import { fakeKeyValues } from "@/platform/keyValue/index.node";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { signInLearner } from "../testing/signedInLearner";
import { RateAppManager } from "./RateAppManager";

beforeEach(async () => {
  fakeKeyValues();
  await signInLearner();
});
afterEach(() => DatabaseFactory.forceCloseDatabase());

const isDue = (entity?: Entity) => new RateAppManager().isShouldShowPopup(entity);
function watch(contents: number): void {
  for (let count = 0; count < contents; count++) new RateAppManager().engageContentWatched();
}

test("the rating question appears again after 20 more items if the learner doesn't like the app", async () => {
  watch(19);
  expect(await isDue()).toBe(false);
  // Makes 22 items, past the limit of 20.
  watch(3);
  expect(await isDue()).toBe(true);
  new RateAppManager().markNegative();
  // `markNegative` isn't awaited and its result is saved a little later, so this checks
  // repeatedly.
  await vi.waitFor(async () => expect(await isDue()).toBe(false));
  watch(20);
  expect(await isDue()).toBe(true);
  new RateAppManager().markPositive();
  await vi.waitFor(async () => expect(await isDue()).toBe(false));
  watch(40);
  // The positive answer has disabled this reason, so further items no longer count.
  expect(await isDue()).toBe(false);
});

test("the rating question appears once the learner has taken a quiz on every item of a course", async () => {
  // Only the length matters: the course has two items.
  vi.spyOn(CoursesFetcher.prototype, "getCoursesEntities").mockResolvedValue(Array(2));
  const itemOf = (type: EntityType) => Object.assign(new Entity(), { type, parentCourseId: 5 });
  const quiz = async (type: EntityType) => {
    new RateAppManager().engageQuiz(itemOf(type), { learned: 60, strength: 100 });
    return isDue(itemOf(type));
  };
  expect(await quiz(EntityType.VIDEO)).toBe(false);
  // The same item again adds no new tag, so it is still 1 of 2.
  expect(await quiz(EntityType.VIDEO)).toBe(false);
  expect(await quiz(EntityType.FLASHCARD)).toBe(true);
  // Without an item there is no course to check, and no other reason is reached.
  expect(await isDue()).toBe(false);
});

test("the rating question doesn't appear if the learner has already answered it on another device", async () => {
  watch(20);
  // The 20 items alone would make the question due, but a stored trail turns off all reasons on
  // loading.
  SettingsFactory.userTrails().saveTrails("REVIEWCQC");
  expect(await isDue()).toBe(false);
});
