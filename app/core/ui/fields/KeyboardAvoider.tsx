import { View } from "react-native";
import { FILLING, type KeyboardAvoiderProps } from "./KeyboardAvoiderProps";

/** Only fills its parent, because browsers make room for the on-screen keyboard by themselves. */
export const KeyboardAvoider = ({ style, children }: KeyboardAvoiderProps) => (
  <View style={[FILLING, style]}>{children}</View>
);
