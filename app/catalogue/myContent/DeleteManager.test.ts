/*
 * Deletes one item from each section of My Content, then checks the page that remains and the
 * changes logged in `QVOfflineList`. Every test starts from a newly installed database in which
 * one video, one flashcard set and one playlist fill all five sections. The page is read through
 * `MyContentController`, so the list queries are covered too.
 */
import { User } from "@/core/session/User";
import { ContentFilterProgress } from "@/core/shared/contentFilters";
import { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { DeleteManager } from "./DeleteManager";
import { MyContentController } from "./MyContentController";

const { RECENT, FAVORITES, MY_FLASHCARDS, MY_PLAYLISTS, DOWNLOADED } = ExploreSectionDataType;

beforeEach(async () => {
  // Deletions start syncs in the background without waiting for them. The stub keeps these from
  // doing real work while a test reads the database.
  vi.spyOn(SynchronizeManager.prototype, "syncUnit").mockResolvedValue();
  await installDatabase();
  await fillDatabase({
    QVContent: [{ pk: 5, content_type: "video" }],
    QVFlashcard: [{ pk: 6, name: "Own", is_official: 0, date_publish: 9 }],
    QVUserFlashcard: [{ pk: 6, is_subscribed: 1, date_subscribe: 1 }],
    QVLearning: [{ pk: 5, adddate: 1, isfavorite: 1 }],
    QVPlaylist: [{ pk: 7, uuid: "A", title: "Mine" }],
    QVPlaylistItem: [{ playlist: 7, playlist_uuid: "A", entity: 6, entity_type: "flashcard" }],
    QVDownloaded: [
      { pk: 1, obj_id: 5, type: "video", downloadedstatus: 1, user: User.getCurrent().id },
    ],
    QVOfflineList: [],
  });
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

async function contentOfPage() {
  const sections = await new MyContentController(ContentFilterProgress.ALL, 1).loadAllSections();
  return sections.map(({ type, entities }) => [type, ...entities.map((item) => item.getTag())]);
}
const WHOLE_PAGE = [
  [RECENT, "flashcard-6", "video-5"],
  [FAVORITES, "video-5"],
  [MY_FLASHCARDS, "flashcard-6"],
  [MY_PLAYLISTS, "playlist-7"],
  [DOWNLOADED, "video-5"],
];

// The logged text is kind, ID and flag, which is 0 for a removal. A playlist is tracked by UUID
// without an ID, which shows up as -1. Deleting the set first logs its removal from playlist 7.
test.each([
  ["recent item", "the deletion", RECENT, "video-5", "now-learning 5 0", [RECENT, "flashcard-6"]],
  // Removing a favorite updates its date, which moves it to the top of the recent items.
  [
    "favorite",
    "the deletion",
    FAVORITES,
    "video-5",
    "favorite 5 0",
    [RECENT, "video-5", "flashcard-6"],
  ],
  [
    "flashcard set",
    "the deletion",
    MY_FLASHCARDS,
    "flashcard-6",
    "playlist-item 6 0, now-learning 6 0",
    [RECENT, "video-5"],
  ],
  ["playlist", "the deletion", MY_PLAYLISTS, "playlist-7", "playlist -1 0", WHOLE_PAGE[0]],
  ["download", "nothing", DOWNLOADED, "video-5", "", WHOLE_PAGE[0]],
] as const)("deleting a %s from My Content logs %s for the next sync", async (...row) => {
  const [, , type, tag, told, recent] = row;
  expect(await contentOfPage()).toEqual(WHOLE_PAGE);
  await new DeleteManager().deleteEntityFromList(type, tag);
  // Apart from the recent items, each section holds a single item, so it disappears with that
  // item. Playlist 7 stays even when its only item, set 6, is gone.
  const others = WHOLE_PAGE.slice(1).filter(([section]) => section !== type);
  expect(await contentOfPage()).toEqual([recent, ...others]);
  const changes = await CurrentDatabase.getColumn(
    "SELECT listtype || ' ' || obj_id || ' ' || flag FROM QVOfflineList ORDER BY pk",
  );
  expect(changes.join(", ")).toBe(told);
});

test("My Content still shows the other sections if one section can't be loaded", async () => {
  // Only the playlist section reads this table. Its failed query becomes an empty list, which is
  // left out like any empty section.
  await CurrentDatabase.execute("DROP TABLE QVPlaylist");
  expect(await contentOfPage()).toEqual(WHOLE_PAGE.filter(([type]) => type !== MY_PLAYLISTS));
});
