/*
 * Checks the difference between the text a user typed and the `value` a form passes back, and
 * which button the field offers. `fireEvent` plays the part of the user, and the placeholder finds
 * the input.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { useState } from "react";
import TextFieldIcon from "./TextFieldIcon";

/** A form that trims the text before storing it. */
const Form = ({ onSubmit }: { onSubmit: (text: string) => void }) => {
  const [email, setEmail] = useState("");
  return (
    <TextFieldIcon
      placeholder="Your Email"
      value={email}
      action={(text) => setEmail(text.trim())}
      onSubmit={onSubmit}
    />
  );
};

const input = () => screen.getByPlaceholderText<HTMLInputElement>("Your Email");
/**
 * `queryByRole` returns null instead of throwing, so tests can also check that the button is
 * absent.
 */
const clearButton = () => screen.queryByRole("button", { name: "Clear" });

test("a text field submits the text as typed, even if the form trims the text", () => {
  const onSubmit = vi.fn();
  render(<Form onSubmit={onSubmit} />);
  expect(clearButton()).toBeNull();

  fireEvent.change(input(), { target: { value: "ann@home.org " } });
  expect(input().value).toBe("ann@home.org");
  fireEvent.keyDown(input(), { key: "Enter" });
  expect(onSubmit).toHaveBeenCalledWith("ann@home.org ");

  // The form trims the single space to "", so the input looks empty, but the typed text is still "
  // " and the clear button stays.
  fireEvent.change(input(), { target: { value: " " } });
  expect(input().value).toBe("");
  fireEvent.click(clearButton() as HTMLElement);
  expect(clearButton()).toBeNull();
});

test("Enter doesn't submit the old password after the form has emptied the field", () => {
  const onSubmit = vi.fn();
  const field = { placeholder: "Your Email", onSubmit, isSecure: true };
  const { rerender } = render(<TextFieldIcon {...field} value="secret" />);
  // Only `value` changes here, with no change event, as when a form resets itself.
  rerender(<TextFieldIcon {...field} value="" />);
  fireEvent.keyDown(input(), { key: "Enter" });
  expect(onSubmit).toHaveBeenCalledWith("");
});

test("a password is hidden at first", () => {
  render(<TextFieldIcon placeholder="Your Email" value="secret" isSecure />);
  expect(input().type).toBe("password");
  fireEvent.click(screen.getByRole("button", { name: "Show password" }));
  expect(input().type).toBe("text");
  expect(clearButton()).toBeNull();
});
