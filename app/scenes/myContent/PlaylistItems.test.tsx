/*
 * Renders the list of a playlist without its page and makes the deletion fail in the database. The
 * item has to be in the list again afterwards, and a message has to appear in the alert host.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, render, screen } from "@testing-library/react";
import { ContentFilterProgress, ContentFilterType } from "@/core/shared/contentFilters";
import { ListEditingStore } from "@/core/stores/ListEditingStore";
import { AlertHost } from "@/core/ui/alert/AlertHost";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { NavigationTree } from "../shared/navigation/NavigationTree";
import { PlaylistItems } from "./PlaylistItems";

const Stack = createNativeStackNavigator();
/**
 * The playlist is given by the UUID of the row below, not by its key 3. Both filters let
 * everything through.
 */
const Page = () => (
  <PlaylistItems
    playlist="A"
    contentType={ContentFilterType.ALL}
    progress={ContentFilterProgress.ALL}
  />
);

afterAll(() => DatabaseFactory.forceCloseDatabase());

test("an item that can't be deleted comes back, and the learner hears of it", async () => {
  await installDatabase();
  await fillDatabase({
    QVContent: [{ pk: 1, title_eng: "Cats", content_type: "video" }],
    QVPlaylist: [{ pk: 3, uuid: "A" }],
    QVPlaylistItem: [{ playlist: 3, playlist_uuid: "A", entity: 1, entity_type: "content" }],
  });
  // The trigger raises an error before the row is deleted, so the deletion is rejected and the row
  // stays in the table.
  await CurrentDatabase.execute(
    "CREATE TRIGGER full BEFORE DELETE ON QVPlaylistItem BEGIN SELECT RAISE(ABORT, 'disk full'); END",
  );
  // The button that starts editing belongs to the page, which isn't rendered here, so the store is
  // set directly. The delete buttons depend on it.
  ListEditingStore.getState().setIsEditing(true);
  render(
    <NavigationTree>
      <Stack.Navigator>
        <Stack.Screen name="Page" component={Page} />
      </Stack.Navigator>
      <AlertHost />
    </NavigationTree>,
  );
  // The playlist has a single item, so the pattern matches one button.
  fireEvent.click(await screen.findByRole("button", { name: /^Delete: / }));
  // Confirms the deletion in the alert that the first press has opened.
  fireEvent.click(screen.getByText("Delete"));
  await screen.findByText(/couldn't be saved/);
  await screen.findByText("Cats");
});
