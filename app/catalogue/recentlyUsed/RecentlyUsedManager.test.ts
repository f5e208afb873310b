import { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { LearningContentSaver } from "@/sync/content/LearningContentSaver";
import { inTransaction } from "@/sync/inTransaction";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { loadEntities } from "../lists/loadEntities";
import type { MyContentSection } from "../myContent/MyContentController";
import { MY_CONTENT_LISTS } from "../myContent/myContentLists";
import { PlaylistManager } from "../playlists/PlaylistManager";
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

test("a favorite stays a favorite when the learner plays it", async () => {
  await new RecentlyUsedManager().add("audio-5");
  await new RecentlyUsedManager().add("flashcard-6");
  expect(await CurrentDatabase.getList("SELECT pk, isfavorite FROM QVLearning")).toEqual([
    { pk: 5, isfavorite: 1 },
  ]);
  expect(await changes()).toEqual(["5 now-learning 1"]);
});

const { RECENT, FAVORITES } = ExploreSectionDataType;
const idsIn = async (type: MyContentSection) =>
  (await loadEntities(MY_CONTENT_LISTS[type]())).map((entity) => entity.getId());

test("a favorite stays a favorite when it is removed from the recent items", async () => {
  await fillDatabase({
    QVContent: [5, 6].map((pk) => ({ pk, content_type: "video" })),
    QVLearning: [
      { pk: 5, adddate: 1, isfavorite: 1 },
      { pk: 6, adddate: 1, isfavorite: 0 },
    ],
  });
  await new RecentlyUsedManager().delete("video-5");
  await new RecentlyUsedManager().delete("video-6");
  expect(await idsIn(RECENT)).toEqual([]);
  expect(await idsIn(FAVORITES)).toEqual([5]);
  expect(await changes()).toEqual(["5 now-learning 0", "6 now-learning 0"]);
  await new RecentlyUsedManager().add("video-5");
  expect(await idsIn(RECENT)).toEqual([5]);

  await new RecentlyUsedManager().delete("video-5");
  await new PlaylistManager().deleteFavoriteItem("video-5");
  expect(await idsIn(RECENT)).toEqual([]);
});

test("a favorite removed from the recent items doesn't return if the server sends it again", async () => {
  await fillDatabase({ QVContent: [5, 6].map((pk) => ({ pk, content_type: "video" })) });
  await new RecentlyUsedManager().delete("video-5");
  const favorites = [5, 6].map((content_id) => ({ content_id, action: "add", date: 2 }));
  await inTransaction(({ inserter, remover }) =>
    new LearningContentSaver(inserter, remover).saveFavorites(favorites),
  );
  expect(await idsIn(FAVORITES)).toEqual([5, 6]);
  // The other item has become a favorite on another device.
  expect(await idsIn(RECENT)).toEqual([6]);
});
