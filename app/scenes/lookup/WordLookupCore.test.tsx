/*
 * Renders the word view in a real navigator on a test database and follows one word from a failed
 * read to the vocabulary. The first fetch is rejected, so the failure message appears; a press on
 * its button fetches again, and the loaded meaning then triggers the adding.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, render, screen } from "@testing-library/react";
import { DatabaseFactory } from "@/database/DatabaseFactory";
import { DefinitionsFetcher } from "@/database/definitions/DefinitionsFetcher";
import { fillDatabase } from "@/database/testing/fillDatabase";
import { installDatabase } from "@/database/testing/installDatabase";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { WordLookupCore } from "./WordLookupCore";

// The row below has both example flags set to 1, so the sentences would be rendered without this
// mock.
vi.mock("./LookupSentences", () => ({ LookupSentences: () => null }));

const Stack = createNativeStackNavigator();
const Page = () => <WordLookupCore definitionId={5} contentId={3} navigator={useAppNavigator()} />;

afterAll(() => DatabaseFactory.forceCloseDatabase());

test("if a word can't be read from the database, the learner can try again, and the word is added", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // Only the first call rejects. The second one reaches the real method and finds the row.
  vi.spyOn(DefinitionsFetcher.prototype, "fetchDefinitionsByIDs").mockRejectedValueOnce(
    new Error("The database is locked"),
  );
  await installDatabase();
  // The key 5 is the `definitionId` that `Page` passes.
  await fillDatabase({
    QVDefinition: [{ pk: 5, entity_trad: "vaca", use_examples: 1, has_examples: 1 }],
  });
  render(
    <NavigationTree>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Page" component={Page} />
      </Stack.Navigator>
    </NavigationTree>,
  );
  await screen.findByText("The database is locked");
  fireEvent.click(screen.getByRole("button", { name: "Try again" }));
  await screen.findByRole("heading", { name: "vaca" });
  // Nothing is pressed for this: the adding runs again as soon as the definition has a value.
  await screen.findByText("Added");
});
