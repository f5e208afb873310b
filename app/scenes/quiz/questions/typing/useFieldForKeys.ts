import { useRef } from "react";
import type { TextInput } from "react-native";
import { useHardwareKeys } from "../frame/useHardwareKeys";
import { selectText } from "./selectText";

/**
 * Returns a ref for a text field. The field gets the focus again when the learner starts typing
 * after a press elsewhere, such as on a hint. The text is then inserted at `caret`.
 */
export function useFieldForKeys(caret: number) {
  const field = useRef<TextInput>(null);
  useHardwareKeys((key) => {
    // Keys with longer names, such as "Shift", don't enter a character.
    if (key.length > 1 && key !== "Backspace") return;
    field.current?.focus();
    selectText(field.current, caret);
  });
  return field;
}
