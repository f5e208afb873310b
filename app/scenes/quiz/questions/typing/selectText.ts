import type { TextInput } from "react-native";

/** Selects a part of the text. In browsers, the field is an `<input>` element. */
export const selectText = (field: TextInput | null, start: number, end = start) =>
  (field as unknown as HTMLInputElement | null)?.setSelectionRange(start, end);
