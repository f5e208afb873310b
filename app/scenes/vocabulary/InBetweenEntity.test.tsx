/*
 * Runs the page against a real test database and makes single reads of the item fail. The first
 * failure happens before anything is shown, the second while the item is already visible, and the
 * two must be handled differently.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { EntityFetcher } from "@/database/entities/EntityFetcher";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { InBetweenEntity } from "./InBetweenEntity";

const Stack = createNativeStackNavigator();

afterAll(() => DatabaseFactory.forceCloseDatabase());

test("if an item can't be read, the learner can try again, and later failures don't hide the item", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const read = vi.spyOn(EntityFetcher.prototype, "getFlashcard");
  // Only the next call fails. Later calls reach the real method, which is why trying again
  // succeeds.
  read.mockRejectedValueOnce(new Error("The database is locked"));
  await installDatabase();
  await fillDatabase({ QVFlashcard: [{ pk: 6, name: "Animals" }] });
  render(
    <NavigationTree>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen
          name="Page"
          component={InBetweenEntity}
          initialParams={{ tag: "flashcard-6" }}
        />
      </Stack.Navigator>
    </NavigationTree>,
  );
  await screen.findByText("The database is locked");
  fireEvent.click(screen.getByRole("button", { name: "Try again" }));
  await screen.findByText("Animals");

  // Forgets earlier calls, so that an error logged for the first failure can't end the wait below
  // too soon.
  log.mockClear();
  read.mockRejectedValueOnce(new Error("The database is locked"));
  // The page reloads its item when these counts change, so this triggers the second failing read.
  act(() => SystemFlashcardsStore.getState().setData({ vocabCount: 1 }));
  // The failure isn't visible on the page, so the log is the sign that it has happened. Without
  // this wait, the checks below could pass before the read has failed.
  await waitFor(() => expect(log).toHaveBeenCalled());
  screen.getByText("Animals");
  expect(screen.queryByText("The database is locked")).toBeNull();
});
