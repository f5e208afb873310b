import { Text } from "react-native";
import type { FittedTextProps } from "./FittedTextProps";
import { LARGEST_TEXT_SCALE } from "./largestTextScale";

export const FittedText = ({ text, style, lines = 1, smallestScale, role }: FittedTextProps) => (
  <Text
    role={role}
    style={style}
    numberOfLines={lines}
    adjustsFontSizeToFit
    minimumFontScale={smallestScale}
    maxFontSizeMultiplier={LARGEST_TEXT_SCALE}
  >
    {text}
  </Text>
);
