import type { StyleProp, TextStyle } from "react-native";

export interface FittedTextProps {
  text: string;
  style?: StyleProp<TextStyle>;
}
