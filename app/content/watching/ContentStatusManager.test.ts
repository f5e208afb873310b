/*
 * Checks how views are counted and queued for sync, against a real test database with the sync
 * itself stubbed.
 */
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { ContentStatusManager } from "./ContentStatusManager";

const manager = new ContentStatusManager(5);
const flags = async () => {
  const status = await manager.getCurrentStatus();
  return [status?.is_watched, status?.is_lesson_watched, status?.watch_count];
};

beforeEach(async () => {
  vi.spyOn(SynchronizeManager.prototype, "syncUnit").mockResolvedValue();
  await installDatabase();
  await fillDatabase({ QVContentStatus: [], QVOfflineConnection: [] });
});

test("two views of a video at the same time both count", async () => {
  await manager.markAsWatched(true);
  // Watching the lesson sets its own flag but leaves the item's flag and count at 0.
  expect(await flags()).toEqual([0, 1, 0]);
  // If reading and saving weren't in one transaction, both calls could read 0 and both store 1.
  await Promise.all([manager.markAsWatched(), manager.markAsWatched()]);
  expect(await flags()).toEqual([1, 1, 2]);
  // Three marks of the same item leave a single queue entry.
  expect(await CurrentDatabase.getColumn("SELECT obj_id FROM QVOfflineConnection")).toEqual([5]);
});

test("the number of views starts at 0 if the server has sent none", async () => {
  await fillDatabase({ QVContentStatus: [{ pk: 5, is_watched: 0, watch_count: null }] });
  await manager.markAsWatched();
  // The lesson's flag was never filled in, so it stays null.
  expect(await flags()).toEqual([1, null, 1]);
});
