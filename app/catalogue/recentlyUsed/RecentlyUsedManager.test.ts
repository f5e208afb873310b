import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { RecentlyUsedManager } from "./RecentlyUsedManager";

const changes = () =>
  CurrentDatabase.getColumn(
    "SELECT obj_id || ' ' || listtype || ' ' || flag FROM QVOfflineList ORDER BY pk",
  );

beforeEach(async () => {
  vi.spyOn(SynchronizeManager.prototype, "syncUnit").mockResolvedValue();
  await installDatabase();
  await fillDatabase({ QVLearning: [{ pk: 5, adddate: 1, isfavorite: 1 }], QVOfflineList: [] });
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

test("a favourite that is started stays one", async () => {
  await new RecentlyUsedManager().add("audio-5");
  await new RecentlyUsedManager().add("flashcard-6");
  expect(await CurrentDatabase.getList("SELECT pk, isfavorite FROM QVLearning")).toEqual([
    { pk: 5, isfavorite: 1 },
  ]);
  expect(await changes()).toEqual(["5 now-learning 1"]);
});

test("the server hears that a favourite has gone together with its place in the list", async () => {
  await fillDatabase({
    QVLearning: [
      { pk: 5, adddate: 1, isfavorite: 1 },
      { pk: 6, adddate: 1, isfavorite: 0 },
    ],
  });
  await new RecentlyUsedManager().delete("video-5");
  await new RecentlyUsedManager().delete("video-6");
  expect(await changes()).toEqual(["5 favorite 0", "5 now-learning 0", "6 now-learning 0"]);
});
