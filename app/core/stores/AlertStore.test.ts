/*
 * Checks that dismissals close alerts in the order they were shown and press only a cancel button.
 */
import { AlertStore } from "./AlertStore";

test("dismissing an alert presses Cancel, never another button", () => {
  const { show, dismissFirst } = AlertStore.getState();
  const [open, cancel] = [vi.fn(), vi.fn()];
  const openButton = { text: "Open Settings", onPress: open };
  show({ title: "Reminders", text: "", buttons: [openButton] });
  const cancelButton = { text: "Cancel", style: "cancel", onPress: cancel } as const;
  show({ title: "Settings", text: "", buttons: [openButton, cancelButton] });
  dismissFirst();
  // The first alert has no cancel button, so it closed without calling any handler.
  expect(cancel).not.toHaveBeenCalled();
  dismissFirst();
  expect(cancel).toHaveBeenCalledOnce();
  expect(open).not.toHaveBeenCalled();
  expect(AlertStore.getState().alerts).toEqual([]);
});
