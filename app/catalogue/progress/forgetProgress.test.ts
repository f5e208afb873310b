import { ProgressStore } from "@/core/stores/ProgressStore";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { ProgressManager } from "@/database/progress/ProgressManager";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { FlashcardManager } from "../flashcards/FlashcardManager";
import { PlaylistManager } from "../playlists/PlaylistManager";

beforeEach(async () => {
  vi.spyOn(SynchronizeManager.prototype, "syncUnit").mockResolvedValue();
  await installDatabase();
  await fillDatabase({
    QVPlaylist: [{ pk: 1, uuid: "A" }],
    QVPlaylistItem: [{ playlist: 1, playlist_uuid: "A", entity: 5, entity_type: "content" }],
    QVFlashcard: [{ pk: 8, is_official: 0 }],
    QVFlashcardWord: [{ flashcard: 8, definition: 1 }],
    QVProgress: [
      { playlist: 1, learned: 100, strength: 100 },
      { flashcard: 8, learned: 100, strength: 100 },
    ],
  });
  await new ProgressManager().refreshStore();
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

test.each([
  [
    "a playlist is reset when its last item is deleted",
    "playlist-1",
    () => new PlaylistManager().deletePlaylistItem(1, "video-5"),
  ],
  [
    "a flashcard set is reset when its last word is deleted",
    "flashcard-8",
    () => new FlashcardManager().deleteDefinition(8, 1),
  ],
  [
    "a deleted playlist isn't used for a new playlist with the same ID",
    "playlist-1",
    replacePlaylist,
  ],
])("the progress of %s", async (_name, tag, edit) => {
  expect(ProgressStore.getState().progress[tag]?.learned).toBe(100);
  await edit();
  expect(ProgressStore.getState().progress[tag]?.learned).toBe(0);
  expect(await CurrentDatabase.getValue("SELECT count(*) FROM QVProgress")).toBe(1);
});

async function replacePlaylist() {
  await new PlaylistManager().deletePlaylist(1);
  expect(await new PlaylistManager().addNewPlaylist("New")).toBe(1);
}
