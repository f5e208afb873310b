/*
 * Opens the playlist page by its tag, as a route would, and checks its title, its items and its
 * reaction to changes. The tests share one database, which is filled once, so their order matters:
 * the second test deletes an item and adds it again, and the last one makes deletions fail from
 * then on.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, render, screen, waitFor } from "@testing-library/react";
import { PlaylistManager } from "@/catalogue/playlists/PlaylistManager";
import { ListEditingStore } from "@/core/stores/ListEditingStore";
import { AlertHost } from "@/core/ui/alert/AlertHost";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { InBetweenPlaylist } from "./InBetweenPlaylist";

const Stack = createNativeStackNavigator();
/**
 * The alert host is rendered next to the navigator, because the confirmation and the error message
 * appear there and not in the page.
 */
const open = (tag: string) =>
  render(
    <NavigationTree>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Page" component={InBetweenPlaylist} initialParams={{ tag }} />
      </Stack.Navigator>
      <AlertHost />
    </NavigationTree>,
  );

beforeAll(async () => {
  await installDatabase();
  // Both items are in playlist 3, but only "Dogs" is a favorite, so the two lists can be told
  // apart by their content.
  await fillDatabase({
    QVContent: [
      { pk: 1, title_eng: "Cats", content_type: "video" },
      { pk: 2, title_eng: "Dogs", content_type: "video" },
    ],
    QVLearning: [{ pk: 2, isfavorite: 1, adddate: 1 }],
    QVPlaylist: [{ pk: 3, uuid: "A", title: "Animals" }],
    QVPlaylistItem: [1, 2].map((entity) => ({
      playlist: 3,
      playlist_uuid: "A",
      entity,
      entity_type: "content",
    })),
  });
});
afterAll(() => DatabaseFactory.forceCloseDatabase());

// The favorites and a missing playlist have no title of their own, so both get the fallback
// "Playlist".
test.each([
  ["a playlist", "Animals", "Cats", "playlist-3"],
  ["the favorites", "Playlist", "Dogs", "playlist-0"],
  ["a missing playlist", "Playlist", "NO CONTENT", "playlist-9"],
])('the page of %s has the title "%s" and shows "%s"', async (_name, title, content, tag) => {
  open(tag);
  await screen.findByText(content);
  await screen.findByRole("heading", { name: title });
});

test("the page of a playlist is updated when an item is removed or added on another page", async () => {
  // Replaces the sync with a promise that resolves at once, so the edits only touch the local
  // database.
  vi.spyOn(SynchronizeManager.prototype, "syncUnit").mockResolvedValue();
  open("playlist-3");
  await screen.findByText("Dogs");
  // Goes through a separate manager and not through the page, so the page has to notice the change
  // by itself.
  await new PlaylistManager().deletePlaylistItem(3, "content-2");
  // The list reloads asynchronously, so the item is still there for a moment after the deletion
  // has finished.
  await waitFor(() => expect(screen.queryByText("Dogs")).toBeNull());
  await screen.findByText("Cats");
  await new PlaylistManager().addEntityToPlaylist(3, "content-2");
  await screen.findByText("Dogs");
});

test("an item reappears with an error message if it can't be removed", async () => {
  // The trigger aborts each deletion from this table and isn't dropped afterwards. A test that has
  // to delete a playlist item must run before this one.
  await CurrentDatabase.execute(
    "CREATE TRIGGER full BEFORE DELETE ON QVPlaylistItem BEGIN SELECT RAISE(ABORT, 'disk full'); END",
  );
  const { unmount } = open("playlist-3");
  fireEvent.click(await screen.findByRole("button", { name: "Edit" }));
  fireEvent.click(await screen.findByRole("button", { name: "Delete: Cats" }));
  // The first press on a delete button only asks for confirmation; this one confirms.
  fireEvent.click(screen.getByText("Delete"));
  await screen.findByText(/couldn't be saved/);
  await screen.findByText("Cats");
  // The editing state is in a global store that outlives the page, so the page has to reset it
  // when it unmounts.
  unmount();
  expect(ListEditingStore.getState().isEditing).toBe(false);
});
