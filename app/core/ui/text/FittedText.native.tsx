import { Text } from "react-native";
import type { FittedTextProps } from "./FittedTextProps";
import { LARGEST_TEXT_SCALE } from "./largestTextScale";

export const FittedText = ({ text, style, smallestScale, role }: FittedTextProps) => (
  <Text
    role={role}
    style={style}
    numberOfLines={1}
    adjustsFontSizeToFit
    minimumFontScale={smallestScale}
    maxFontSizeMultiplier={LARGEST_TEXT_SCALE}
  >
    {text}
  </Text>
);
