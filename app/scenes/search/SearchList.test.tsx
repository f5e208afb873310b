/*
 * Checks that an open search page follows a deletion made elsewhere. SearchList runs on a test
 * database with one flashcard set: the test types a term, waits for the set, deletes it through
 * FlashcardManager and waits until it is gone.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, render, screen, waitFor } from "@testing-library/react";
import { FlashcardManager } from "@/catalogue/flashcards/FlashcardManager";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { SynchronizeManager } from "@/sync/SynchronizeManager";
import { SearchList } from "./SearchList";

const Stack = createNativeStackNavigator();

afterAll(() => DatabaseFactory.forceCloseDatabase());

test("a flashcard set disappears from the search results when it is deleted on another page", async () => {
  // Replaced on the prototype, so the stub also serves instances that other code creates. It
  // resolves without doing any work.
  vi.spyOn(SynchronizeManager.prototype, "syncUnit").mockResolvedValue();
  await installDatabase();
  await fillDatabase({ QVFlashcard: [{ pk: 6, name: "Kitchen", is_official: 0 }] });
  render(
    <NavigationTree>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Page" component={SearchList} />
      </Stack.Navigator>
    </NavigationTree>,
  );
  fireEvent.change(await screen.findByPlaceholderText("Search"), { target: { value: "kit" } });
  // This wait matters: without it, the last check could pass before any result had appeared.
  await screen.findByRole("button", { name: /^Kitchen/ });
  await new FlashcardManager().deleteOwnFlashcard(6);
  // The list updates some time after the deletion, so the check is repeated. queryByRole returns
  // null for a missing button, where getByRole would throw.
  await waitFor(() => expect(screen.queryByRole("button", { name: /^Kitchen/ })).toBeNull());
});
