/*
 * Starts items through a real `PlayerStarterManager` on a test database, with only the navigator
 * and the sync replaced. The first start uses the default effects and checks navigation, the
 * recently used list, the rating counter and the points. The second passes its own effects and
 * relies on the state that the first has left behind.
 */
import { AppNavigator } from "@/core/navigator/AppNavigator";
import { PAGES } from "@/core/routes/PAGES";
import { STORAGE_KEYS } from "@/core/storage/STORAGE_KEYS";
import { StorageFactory } from "@/core/storage/StorageFactory";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { EarnPointsManager } from "@/learning/dailyGoal/EarnPointsManager";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SyncUnit } from "@/sync/SyncUnit";
import { PlayerStarterManager } from "./PlayerStarterManager";

const go = vi.fn();
const starter = new PlayerStarterManager({ go } as unknown as AppNavigator, { isUseLesson: true });
/**
 * Keeps the sync from running, and records which unit was requested.
 */
const syncUnit = vi.spyOn(SynchronizeManager.getInstance(), "syncUnit").mockResolvedValue();

const recentlyUsed = () =>
  CurrentDatabase.getList("SELECT pk, isfavorite FROM QVLearning ORDER BY adddate DESC");
/**
 * The fallback makes the count 0 as long as nothing has been stored.
 */
const countedStarts = () =>
  StorageFactory.getDefault().getAny(STORAGE_KEYS.COMMON.RATE_APP_DATA, {
    content: { appears: 0 },
  }).content.appears;

test("starting a video opens the player and earns points", async () => {
  await installDatabase();
  // Item 2 is the more recent one at first, so finding item 1 on top later shows that starting it
  // renewed its date.
  await fillDatabase({
    QVLearning: [
      { pk: 1, isfavorite: 1, adddate: 10 },
      { pk: 2, isfavorite: 0, adddate: 20 },
    ],
    QVOfflineList: [],
  });
  // Only `setTimeout` is faked, to skip the 500 milliseconds after which the current page is set.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  await starter.start("video-1");
  vi.advanceTimersByTime(500);
  vi.useRealTimers();
  expect(go).toHaveBeenCalledWith(PAGES.PLAYER.STACK, {
    entityTag: "video-1",
    options: { isUseLesson: true },
  });
  expect(AppNavigator.currentPage).toBe(PAGES.ANCHOR_HELPERS.PLAYER);

  // `start` doesn't wait for the recently used list, which is updated in the background, so the
  // test has to poll.
  await vi.waitFor(() => expect(syncUnit).toHaveBeenCalledWith(SyncUnit.LIST_CONTENT));
  expect(await recentlyUsed()).toEqual([
    { pk: 1, isfavorite: 1 },
    { pk: 2, isfavorite: 0 },
  ]);
  expect(
    await CurrentDatabase.getList("SELECT obj_id, entitytype, listtype, flag FROM QVOfflineList"),
  ).toEqual([{ obj_id: 1, entitytype: 1, listtype: "now-learning", flag: 1 }]);
  expect(countedStarts()).toBe(1);

  const earned = () => EarnPointsManager.getInstance().getEarnedPoints();
  const points = earned();
  expect(points).toBeGreaterThan(0);
  syncUnit.mockClear();
  // Effects that are passed replace the defaults instead of being merged with them. So only points
  // are earned here: the rating counter stays at 1 and no sync is requested.
  await starter.start("video-2", { earnPoints: true });
  await vi.waitFor(() => expect(earned()).toBe(2 * points));
  expect(countedStarts()).toBe(1);
  expect(syncUnit).not.toHaveBeenCalled();
});
