/*
 * Checks that the second click of a double click is ignored after the first one has closed an
 * alert, and that the next single click works again. The alert is opened and closed through its
 * store, between simulated clicks.
 */
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, render, screen } from "@testing-library/react";
import { Pressable } from "react-native";
import { AlertStore } from "@/core/stores/AlertStore";
import { NavigationTree } from "./NavigationTree";

const Stack = createNativeStackNavigator();

const press = vi.fn();
const Page = () => <Pressable role="button" aria-label="Behind" onPress={press} />;

test("a double click that closes an alert doesn't press anything on the page behind it", () => {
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
  closeFirst();
  // `detail` is the number of clicks in a row, so 2 marks the second half of a double click.
  fireEvent.click(screen.getByRole("button"), { detail: 2 });
  expect(press).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole("button"), { detail: 1 });
  expect(press).toHaveBeenCalledOnce();
});
