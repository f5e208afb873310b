/*
 * Checks that the padding follows the keyboard, using a fake `Keyboard` and a fixed view frame
 * instead of a real device.
 */
import { act, render } from "@testing-library/react";
import { Keyboard } from "react-native";
import { KeyboardAvoider } from "./KeyboardAvoider.native";

test("a page leaves room for the keyboard, even if the keyboard was open before the page", () => {
  // The component reads this variable through `metrics`, so changing it has no effect until a
  // listener runs.
  let keyboard: { screenY: number } | undefined = { screenY: 400 };
  const listeners = new Map<string, () => void>();
  const addListener = (name: string, listener: () => void) => {
    listeners.set(name, listener);
    return { remove: () => listeners.delete(name) };
  };
  Object.assign(Keyboard, { metrics: () => keyboard, addListener });
  const window = new DOMRect(0, 0, 360, 640);
  vi.spyOn(Element.prototype, "getBoundingClientRect").mockReturnValue(window);

  const { container, unmount } = render(<KeyboardAvoider />);
  const room = () => (container.firstChild as HTMLElement).style.paddingBottom;
  // No event has fired yet: the view ends at 640 and the keyboard starts at 400, which leaves 240.
  expect(room()).toBe("240px");

  keyboard = undefined;
  act(() => listeners.get("keyboardDidHide")?.());
  expect(room()).toBe("");

  keyboard = { screenY: 350 };
  act(() => listeners.get("keyboardDidShow")?.());
  expect(room()).toBe("290px");

  unmount();
  expect(listeners.size).toBe(0);
});
