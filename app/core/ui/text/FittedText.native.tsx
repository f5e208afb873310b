import { Text } from "react-native";
import type { FittedTextProps } from "./FittedTextProps";
import { LARGEST_TEXT_SCALE } from "./largestTextScale";

export const FittedText = ({ text, style }: FittedTextProps) => (
  <Text
    style={style}
    numberOfLines={1}
    adjustsFontSizeToFit
    maxFontSizeMultiplier={LARGEST_TEXT_SCALE}
  >
    {text}
  </Text>
);
