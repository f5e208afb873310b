/*
 * Opens a second page over the first in a real stack navigator and presses Escape before and
 * after. The first press proves that the key works at all, so the missing call after the second
 * one means something.
 */
import { StackActions, useNavigation } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, render, screen } from "@testing-library/react";
import { Pressable, View } from "react-native";
import { NavigationTree } from "../navigation/NavigationTree";
import { useModalKeyboard } from "./useModalKeyboard";

const Stack = createNativeStackNavigator();
/**
 * Never reset, so its calls add up over the whole test.
 */
const close = vi.fn();

const Details = () => {
  const view = useModalKeyboard(close);
  const navigation = useNavigation();
  return (
    <View ref={view} tabIndex={-1}>
      <Pressable role="button" onPress={() => navigation.dispatch(StackActions.push("Player"))} />
    </View>
  );
};
const Player = () => <View role="main" />;

test("the Escape key doesn't close a page that is covered by another page", async () => {
  render(
    <NavigationTree>
      <Stack.Navigator>
        <Stack.Screen name="Details" component={Details} />
        <Stack.Screen name="Player" component={Player} />
      </Stack.Navigator>
    </NavigationTree>,
  );
  fireEvent.keyDown(document.body, { key: "Escape" });
  expect(close).toHaveBeenCalledOnce();
  fireEvent.click(screen.getByRole("button"));
  // The new page may appear later than the click, so the second key press has to wait for it.
  await screen.findByRole("main");
  fireEvent.keyDown(document.body, { key: "Escape" });
  // Still the one call from the first press.
  expect(close).toHaveBeenCalledOnce();
});
