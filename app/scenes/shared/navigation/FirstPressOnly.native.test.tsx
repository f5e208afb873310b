/*
 * Sends touches with chosen times and places through `FirstPressOnly` while a real stack opens and
 * closes a page. A touch counts as arrived if the page was asked to respond to it, which doesn't
 * happen once the wrapper has captured it.
 */
import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
} from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, render, screen } from "@testing-library/react";
import { View } from "react-native";
import { FirstPressOnly } from "./FirstPressOnly.native";

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();

const take = vi.fn();
const Page = () => <View testID="page" onStartShouldSetResponder={take} />;

/** Touches the page in front. Returns whether the touch has reached it. */
const touch = (timeStamp: number, x: number) => {
  // The list can stay mounted below the opened page, so the last match is the one in front.
  const target = screen.getAllByTestId("page").at(-1);
  if (!target) throw new Error("No page");
  const changedTouches = [{ target, identifier: 0, pageX: x, pageY: 200 }];
  for (const type of ["touchstart", "touchend"]) {
    const event = new Event(type, { bubbles: true, cancelable: true });
    // An event's own `timeStamp` is read-only, so it is shadowed here.
    Object.defineProperty(event, "timeStamp", { value: timeStamp });
    const touches = type === "touchstart" ? changedTouches : [];
    fireEvent(target, Object.assign(event, { touches, changedTouches }));
  }
  // Empties the recorded calls, so that the next touch is judged alone.
  return take.mock.calls.splice(0).length > 0;
};

test("a double tap that opens a page doesn't press anything on the new page", () => {
  render(
    <NavigationContainer ref={navigation}>
      <FirstPressOnly navigation={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="List" component={Page} />
          <Stack.Screen name="Item" component={Page} />
        </Stack.Navigator>
      </FirstPressOnly>
    </NavigationContainer>,
  );
  expect(touch(1000, 100)).toBe(true);
  // Close in time and place, but no page has changed since the last touch, so it passes.
  expect(touch(1200, 100)).toBe(true);
  act(() => navigation.dispatch(CommonActions.navigate("Item")));
  expect(touch(1400, 110)).toBe(false);
  // Ignored touches aren't remembered, so this one is compared with the touch at 1200: 500 ms is
  // too long for a double tap.
  expect(touch(1700, 110)).toBe(true);

  act(() => navigation.dispatch(CommonActions.goBack()));
  // The second touch is somewhere else, so this isn't a double tap.
  expect(touch(1800, 250)).toBe(true);
});
