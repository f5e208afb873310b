import type { Role, StyleProp, TextStyle } from "react-native";

export interface FittedTextProps {
  text: string;
  style?: StyleProp<TextStyle>;
  /** Maximum number of lines, 1 by default. The text only shrinks if it needs more. */
  lines?: number;
  /**
   * The smallest font size, as a share of the normal one. If the text still doesn't fit, it is cut
   * off. Without this value, there is no limit.
   */
  smallestScale?: number;
  /** A lower limit than `LARGEST_TEXT_SCALE` for growing with the system's font size. */
  largestScale?: number;
  role?: Role;
}
