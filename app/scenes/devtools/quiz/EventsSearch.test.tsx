/*
 * Checks that a failed load of the material ends in a message with a way to retry, and that the
 * retry replaces it with the result. The loader is mocked, so the test alone decides how each call
 * ends.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, screen } from "@testing-library/react";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { loadMaterial } from "@/quiz/plan/QuizMaterial";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { EventsSearch } from "./EventsSearch";

vi.mock("@/quiz/plan/QuizMaterial");

const Stack = createNativeStackNavigator();

test("a failed search shows an error message and can be retried", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // The two results are used up in order: the first load fails, and the retry gets empty material.
  vi.mocked(loadMaterial).mockRejectedValueOnce("The captions are missing");
  vi.mocked(loadMaterial).mockResolvedValueOnce({ definitions: [], captions: [] });
  await act(async () => {
    render(
      <NavigationTree>
        <Stack.Navigator>
          <Stack.Screen name="Search">
            {() => <EventsSearch entity={EntityCreator.getVocabEntity()} onAddEvent={() => {}} />}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationTree>,
    );
  });
  // `getByText` throws if the text is missing, so it serves as the check.
  screen.getByText("The captions are missing");
  await act(async () => void fireEvent.click(screen.getByText("Try again")));
  screen.getByText("Nothing to show");
});
