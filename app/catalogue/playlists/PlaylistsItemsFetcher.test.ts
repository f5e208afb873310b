import { ContentFilterProgress, ContentFilterType } from "@/core/shared/contentFilters";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { PlaylistManager } from "./PlaylistManager";
import { PlaylistsItemsFetcher } from "./PlaylistsItemsFetcher";

const UUID = "A";
const VIDEOS = Array.from({ length: 44 }, (_, index) => index + 1);

beforeEach(async () => {
  await installDatabase();
  await fillDatabase({
    QVContent: VIDEOS.map((pk) => ({ pk, content_type: pk === 30 ? "audio" : "video" })),
    QVFlashcard: [{ pk: 1, name: "Official", is_official: 1, date_publish: 5 }],
    QVPlaylist: [{ pk: 3, uuid: UUID }],
    // Videos with higher IDs were added earlier, up to ten of them in the same second.
    QVPlaylistItem: [
      { playlist: 3, playlist_uuid: UUID, entity: 1, entity_type: "flashcard", added: 99 },
      ...VIDEOS.map((entity) => ({
        playlist: 3,
        playlist_uuid: UUID,
        entity,
        entity_type: "content",
        added: 50 - Math.floor(entity / 10),
      })),
    ],
    QVLearning: VIDEOS.map((pk) => ({ pk, isfavorite: 1, adddate: 10 + Math.floor(pk / 10) })),
    QVUserFlashcard: [{ pk: 1, is_favorite: 1 }],
    QVProgress: [{ pk: 1, content: 7, learned: 100, strength: 100 }],
  });
});
afterEach(() => DatabaseFactory.forceCloseDatabase());

const nextTags = async (fetcher: PlaylistsItemsFetcher) =>
  (await fetcher.getNext()).map((entity) => entity.getTag());

test.each([
  ["a playlist opened by its UUID", UUID],
  ["a playlist opened by its ID", 3],
  ["the favorites", 0],
])("the items of %s are loaded once each, in pages of 20", async (_name, list) => {
  const fetcher = new PlaylistsItemsFetcher(list);
  const pages = await Promise.all([1, 2, 3, 4].map(() => nextTags(fetcher)));
  expect(pages.map(({ length }) => length)).toEqual([20, 20, 5, 0]);
  expect(new Set(pages.flat()).size).toBe(45);
  expect(pages.flat().at(-1)).toBe("flashcard-1");
});

test.each([
  ["a playlist", UUID],
  ["the favorites", 0],
])(
  "no items of %s are skipped if others are deleted before the next page is loaded",
  async (_name, list) => {
    const fetcher = new PlaylistsItemsFetcher(list);
    const [first = "", second = "", ...others] = await nextTags(fetcher);
    for (const tag of [first, second]) await new PlaylistManager().deletePlaylistItem(list, tag);
    const rest = [...(await nextTags(fetcher)), ...(await nextTags(fetcher))];
    expect(new Set([first, second, ...others, ...rest]).size).toBe(45);
  },
);

test("the items of a playlist can be filtered by type or by progress", async () => {
  const audios = new PlaylistsItemsFetcher(UUID, ContentFilterType.AUDIO);
  expect(await nextTags(audios)).toEqual(["audio-30"]);
  const { ALL } = ContentFilterType;
  const completed = new PlaylistsItemsFetcher(UUID, ALL, ContentFilterProgress.COMPLETED);
  expect(await nextTags(completed)).toEqual(["video-7"]);
});
