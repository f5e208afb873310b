/*
 * Checks that an open list drops a row once the row is gone from the database and the reload flag
 * is touched. It runs the real page on an installed database with two videos.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render, screen, waitFor } from "@testing-library/react";
import { ExploreSectionDataType } from "@/core/shared/ExploreSectionDataType";
import { ListSectionsStore } from "@/core/stores/reloadFlags";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { ExploreDataList } from "./ExploreDataList";

const Stack = createNativeStackNavigator();

// The database outlives the test itself, so it is closed when all tests of the file are done.
afterAll(() => DatabaseFactory.forceCloseDatabase());

test("a video disappears from the open list when a sync removes it", async () => {
  await installDatabase();
  await fillDatabase({
    QVContent: [
      { pk: 1, title_eng: "Cats", content_type: "video" },
      { pk: 2, title_eng: "Dogs", content_type: "video" },
    ],
  });
  render(
    <NavigationTree>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen
          name="Page"
          component={ExploreDataList}
          initialParams={{ type: ExploreSectionDataType.VIDEO }}
        />
      </Stack.Navigator>
    </NavigationTree>,
  );
  // The list must have loaded before the delete, or the test would pass without any reload.
  await screen.findByText("Cats");
  await CurrentDatabase.execute("DELETE FROM QVContent WHERE pk = 1");
  // The SQL statement alone doesn't tell the page anything. Touching "explore" changes the flag
  // that ExploreDataList watches.
  act(() => ListSectionsStore.getState().touch("explore"));
  await waitFor(() => expect(screen.queryByText("Cats")).toBeNull());
  // Proves that the list was loaded again with the remaining row, and isn't just empty or failed.
  await screen.findByText("Dogs");
});
