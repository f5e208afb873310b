import { View } from "react-native";
import { type AboveKeyboardProps, FILLING } from "./AboveKeyboardProps";

/** Browsers make room for the on-screen keyboard by themselves. */
export const AboveKeyboard = ({ style, children }: AboveKeyboardProps) => (
  <View style={[FILLING, style]}>{children}</View>
);
