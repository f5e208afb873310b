import { useRef } from "react";
import type { TextInput } from "react-native";
import { useHardwareKeys } from "../frame/useHardwareKeys";
import { selectText } from "./selectText";

/** A field that also gets, at `caret`, what the learner types after a press elsewhere, such as on a hint. */
export function useFieldForKeys(caret: number) {
  const field = useRef<TextInput>(null);
  useHardwareKeys((key) => {
    // Longer names are those of keys that write nothing.
    if (key.length > 1 && key !== "Backspace") return;
    field.current?.focus();
    selectText(field.current, caret);
  });
  return field;
}
