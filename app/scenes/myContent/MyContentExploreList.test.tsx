/*
 * Renders the overview of My Content with one flashcard set of the learner and checks which
 * section headers offer editing. A section gets that button only if at least one of its items is
 * removable.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { render, screen } from "@testing-library/react";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { MyContentExploreList } from "./MyContentExploreList";

const Stack = createNativeStackNavigator();

afterAll(() => DatabaseFactory.forceCloseDatabase());

test("sections of My Content only have an Edit button if their items can be removed", async () => {
  await installDatabase();
  // One set is fewer than the five items from which "See All" takes the place of "Edit".
  await fillDatabase({
    QVFlashcard: [{ pk: 6, name: "Animals", is_official: 0 }],
    QVUserFlashcard: [{ pk: 6, is_subscribed: 1 }],
  });
  render(
    <NavigationTree>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Page" component={MyContentExploreList} />
      </Stack.Navigator>
    </NavigationTree>,
  );
  await screen.findByRole("button", { name: "Edit: My Flashcards" });
  // Waits for the section itself. Otherwise the next check would also pass if the section were
  // missing.
  await screen.findByRole("heading", { name: "Recently Used" });
  expect(screen.queryByRole("button", { name: "Edit: Recently Used" })).toBeNull();
});
