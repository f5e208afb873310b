import { act, fireEvent, render, screen } from "@testing-library/react";
import { Text } from "react-native";
import { ConnectionStore } from "@/core/stores/ConnectionStore";
import { Poster } from "./Poster";

test("a picture that failed gets another try when the network is back", () => {
  const { container } = render(<Poster url="/poster.png" fallback={<Text>no picture</Text>} />);
  const picture = () => container.querySelector("img");
  act(() => ConnectionStore.getState().setConnected(false));
  fireEvent.error(picture() ?? container);
  screen.getByText("no picture");
  expect(picture()).toBeNull();
  act(() => ConnectionStore.getState().setConnected(true));
  expect(picture()).not.toBeNull();
});
