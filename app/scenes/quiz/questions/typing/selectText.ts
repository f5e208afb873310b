import type { TextInput } from "react-native";

/** Marks what the next key replaces. In browsers the field is a plain input. */
export const selectText = (field: TextInput | null, start: number, end = start) =>
  (field as unknown as HTMLInputElement | null)?.setSelectionRange(start, end);
