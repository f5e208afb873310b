import type { Role, StyleProp, TextStyle } from "react-native";

export interface FittedTextProps {
  text: string;
  style?: StyleProp<TextStyle>;
  /** It shrinks only when it needs more; one, if nothing else is said. */
  lines?: number;
  /** The share of its size down to which a text shrinks before it is cut; without it, any. */
  smallestScale?: number;
  role?: Role;
}
