/*
 * Checks which handler gets a back press when both the sign-up window and the form in it listen.
 * The test opens the window through real navigation, then presses Escape once while the form is
 * busy and once after that.
 */
import { useNavigation } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { fireEvent, render, screen } from "@testing-library/react";
import { useState } from "react";
import { Pressable } from "react-native";
import { NavigationTree } from "@/scenes/shared/navigation/NavigationTree";
import { useBackAction } from "@/scenes/shared/navigation/useBackAction";
import { SignupModal } from "./SignupModal";

const Stack = createNativeStackNavigator();
const close = vi.fn();

const Welcome = () => {
  const navigation = useNavigation();
  return (
    <Pressable
      role="button"
      onPress={() => navigation.dispatch({ type: "NAVIGATE", payload: { name: "Signup" } })}
    />
  );
};
/**
 * The empty action swallows the back press while the form is busy. A click on the switch starts or
 * ends that state.
 */
const SlowForm = () => {
  const [isBusy, setIsBusy] = useState(false);
  useBackAction(isBusy, () => {});
  return <Pressable role="switch" onPress={() => setIsBusy(!isBusy)} />;
};
const Signup = () => (
  <SignupModal visible onClose={close}>
    <SlowForm />
  </SignupModal>
);

test("the sign-up window can't be closed while its form is busy", async () => {
  render(
    <NavigationTree>
      <Stack.Navigator>
        <Stack.Screen name="Welcome" component={Welcome} />
        <Stack.Screen name="Signup" component={Signup} />
      </Stack.Navigator>
    </NavigationTree>,
  );
  fireEvent.click(screen.getByRole("button"));
  const form = await screen.findByRole("switch");
  // The test DOM doesn't play CSS animations, so the end of the slide is fired by hand. The window
  // becomes a dialog after that, and the test waits for it before pressing Escape.
  const sheet = document.body.lastElementChild?.firstElementChild;
  if (sheet) fireEvent.animationEnd(sheet);
  await screen.findByRole("dialog");
  fireEvent.click(form);
  fireEvent.keyUp(document, { key: "Escape" });
  expect(close).not.toHaveBeenCalled();
  // Ends the busy state, so the next Escape reaches the window's own handler.
  fireEvent.click(form);
  fireEvent.keyUp(document, { key: "Escape" });
  expect(close).toHaveBeenCalledOnce();
});
