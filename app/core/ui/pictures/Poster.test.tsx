/*
 * Checks that a picture that failed to load gives way to the fallback and is rendered again after
 * each of three events. Each row of the table supplies a way to leave and a way to come back, and
 * one test body runs them around the same checks.
 */
import { NavigationContext } from "@react-navigation/native";
import { act, fireEvent, render, screen } from "@testing-library/react";
import type { ContextType } from "react";
import { Text } from "react-native";
import { ConnectionStore } from "@/core/stores/ConnectionStore";
import { fakeAppState } from "@/platform/appState/index.node";
import { Poster } from "./Poster";

/**
 * `Poster` registers its focus listener only after a failure, so the table must call this through
 * an arrow function to get the listener assigned by then.
 */
let comeBackToPage = () => {};
const navigation = {
  addListener: (_focus: string, listener: () => void) => {
    comeBackToPage = listener;
    return () => {};
  },
} as unknown as ContextType<typeof NavigationContext>;
/**
 * The connection has to go down first: `Poster` reacts to the change from offline to online, not
 * to being online.
 */
const { setConnected } = ConnectionStore.getState();

test.each([
  ["the device is back online", () => setConnected(false), () => setConnected(true)],
  ["the learner returns to the page", () => {}, () => comeBackToPage()],
  ["the learner returns to the app", () => fakeAppState("background"), () => fakeAppState()],
])("a picture that failed to load is tried again when %s", (_what, leave, comeBack) => {
  const { container } = render(
    <NavigationContext value={navigation}>
      <Poster url="/poster.png" fallback={<Text>no picture</Text>} />
    </NavigationContext>,
  );
  const picture = () => container.querySelector("img");
  fireEvent.error(picture() ?? container);
  act(leave);
  // Leaving alone must not bring the picture back.
  screen.getByText("no picture");
  expect(picture()).toBeNull();
  act(comeBack);
  expect(picture()).not.toBeNull();
});
