import { View } from "react-native";
import { type AboveKeyboardProps, FILLING } from "./AboveKeyboardProps";

/** Only fills its parent, because browsers make room for the on-screen keyboard by themselves. */
export const AboveKeyboard = ({ style, children }: AboveKeyboardProps) => (
  <View style={[FILLING, style]}>{children}</View>
);
