/*
 * Checks in a rendered `NavigationTree` that closing an alert blocks the second click of a double
 * click, but not the next separate one.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, render, screen } from "@testing-library/react";
import { AlertStore } from "@/core/stores/AlertStore";
import { NavigationTree } from "./NavigationTree";

const Stack = createNativeStackNavigator();

test("a double click on an alert presses nothing on the page behind", () => {
  const press = vi.fn();
  const Page = () => (
    <button type="button" onClick={press}>
      Behind
    </button>
  );
  render(
    <NavigationTree>
      <Stack.Navigator>
        <Stack.Screen name="Page" component={Page} />
      </Stack.Navigator>
    </NavigationTree>,
  );
  const { show, closeFirst } = AlertStore.getState();
  show({ title: "Qolvera", text: "Done" });
  fireEvent.click(document.body, { detail: 1 });
  // Changes the store between the clicks. The click with `detail: 1` had cleared the mark left by
  // `show`, so this change alone blocks the next one.
  closeFirst();
  fireEvent.click(screen.getByText("Behind"), { detail: 2 });
  expect(press).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText("Behind"), { detail: 1 });
  expect(press).toHaveBeenCalledOnce();
});
