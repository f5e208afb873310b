import type { TextInput } from "react-native";

export const selectText = (field: TextInput | null, start: number, end = start) =>
  field?.setSelection(start, end);
