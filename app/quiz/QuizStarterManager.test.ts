/*
 * Starts quizzes for two videos against a test database and checks the alert, the navigation and
 * whether a foreground sync is still allowed. Navigation is a mock, so no page opens.
 */
import { AppNavigator } from "@/core/navigator/AppNavigator";
import type { ScreenNavigation } from "@/core/navigator/ScreenNavigation";
import { AlertStore } from "@/core/stores/AlertStore";
import { SyncStateStore } from "@/core/stores/SyncStateStore";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { QuizStarterManager } from "./QuizStarterManager";

const navigate = vi.fn();
const navigator = new AppNavigator({ navigate } as unknown as ScreenNavigation, { name: "Page" });

async function start(tag: string) {
  const entity = await EntityCreator.getByTag(tag);
  if (entity)
    await new QuizStarterManager(navigator, { parentCourseId: 3 }).startWithEntity(entity);
}
const isSyncAllowed = () => SyncStateStore.getState().isForegroundSyncAllowed;

test("an item without words shows an alert instead of a quiz", async () => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  // Resolves at once, so that the test doesn't depend on a real sync.
  vi.spyOn(SynchronizeManager.prototype, "syncUnit").mockResolvedValue();
  await installDatabase();
  // The two videos differ only in key and number of featured words: 0 leads to a refusal, 5 to a
  // quiz.
  const content = { content_type: "video", title_eng: "Video" };
  await fillDatabase({
    QVContent: [
      { ...content, pk: 1, featured_words: 0 },
      { ...content, pk: 2, featured_words: 5 },
    ],
  });

  // The refused start has to come first, because a successful one calls `navigate` and disallows
  // the sync. A refusal returns before either happens.
  await start("video-1");
  expect(AlertStore.getState().alerts).toHaveLength(1);
  expect(navigate).not.toHaveBeenCalled();
  expect(isSyncAllowed()).toBe(true);

  await start("video-2");
  // The options given to the constructor reach the quiz page unchanged. They contain no
  // `navigationOptions`, so the default page is opened on top of the current one.
  const params = { entityTag: "video-2", options: { parentCourseId: 3 } };
  expect(navigate).toHaveBeenCalledWith("PAGE_QUIZ_STACK", params, expect.anything());
  expect(isSyncAllowed()).toBe(false);
});
