/*
 * Tests the details page by opening it as a learner would, with a press on a card in a list that
 * shares a navigation stack with the page. The items come from an installed database. Failures are
 * caused by a row that the database lacks, a rejected read or a dropped table.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { PAGES } from "@/core/routes/PAGES";
import { SystemFlashcardsStore } from "@/core/stores/SystemFlashcardsStore";
import { AlertHost } from "@/core/ui/alert/AlertHost";
import { CurrentDatabase } from "@/database/CurrentDatabase";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import type { Entity } from "@/database/entities/Entity";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { installDatabase } from "@/database/testing/installDatabase";
import { ListExploreCell } from "@/scenes/shared/cells/ListExploreCell";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { ContentDetails } from "./ContentDetails";

const Stack = createNativeStackNavigator();

afterAll(() => DatabaseFactory.forceCloseDatabase());

/** Presses the card of an item, which opens its page. */
function open(entity: Entity | undefined): void {
  render(
    <NavigationTree>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="List">
          {() => entity && <ListExploreCell entity={entity} />}
        </Stack.Screen>
        <Stack.Screen name={PAGES.CONTENT.STACK} component={ContentDetails} />
      </Stack.Navigator>
      <AlertHost />
    </NavigationTree>,
  );
  // `getByRole` throws unless there is exactly one button, so a missing entity already fails here.
  fireEvent.click(screen.getByRole("button"));
}

test("the page of a removed video shows a message, and closes when the learner presses OK", async () => {
  await installDatabase();
  // The test builds the card from this row without inserting it, so the card can be shown although
  // loading the details finds no item.
  const [removed] = EntityCreator.getListWithDatabaseData([
    { PK: 404, TYPE: "video", TITLE: "Cats" },
  ]);
  open(removed);
  await screen.findByText(/not available right now/);
  fireEvent.click(screen.getByRole("button", { name: "OK" }));
  // "Back" is in the header of the details page, so the page has closed once this button is gone.
  await waitFor(() => expect(screen.queryByRole("button", { name: "Back" })).toBeNull());
});

test("if a video can't be read, the learner can try again, and later failures don't hide it", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  await installDatabase();
  const video = await EntityCreator.getByTag("video-1");
  // Spied on after the video has been read, so that the rejection hits the page's own first read.
  // It applies once, and "Try again" reaches the real method.
  const read = vi.spyOn(EntityCreator, "getByTag");
  read.mockRejectedValueOnce(new Error("The database is locked"));
  open(video);
  await screen.findByText("The database is locked");
  fireEvent.click(screen.getByRole("button", { name: "Try again" }));
  await screen.findByRole("button", { name: "Vocab" });

  // Otherwise, a log entry of the first failure could satisfy the check below before the second
  // read has failed.
  log.mockClear();
  read.mockRejectedValueOnce(new Error("The database is locked"));
  // The page loads its details again when these counts change, which triggers the second failure
  // without a press.
  act(() => SystemFlashcardsStore.getState().setData({ vocabCount: 1 }));
  await waitFor(() => expect(log).toHaveBeenCalledWith("The database is locked"));
  screen.getByRole("button", { name: "Vocab" });
  expect(screen.queryByText("The database is locked")).toBeNull();
});

test("the Quiz button shows an error if the database can't be read", async () => {
  await installDatabase();
  open(await EntityCreator.getByTag("video-1"));
  const quiz = await screen.findByRole("button", { name: /^Quiz/ });
  // Dropped only after the page has loaded, so that the read at the start of the quiz is the one
  // that fails.
  await CurrentDatabase.execute("DROP TABLE QVContent");
  fireEvent.click(quiz);
  await screen.findByText(/server issues/);
});
