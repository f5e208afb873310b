import { Text } from "react-native";
import type { FittedTextProps } from "./FittedTextProps";
import { LARGEST_TEXT_SCALE } from "./largestTextScale";

export const FittedText = (props: FittedTextProps) => (
  <Text
    role={props.role}
    style={props.style}
    numberOfLines={props.lines ?? 1}
    adjustsFontSizeToFit
    minimumFontScale={props.smallestScale}
    maxFontSizeMultiplier={Math.min(props.largestScale ?? LARGEST_TEXT_SCALE, LARGEST_TEXT_SCALE)}
  >
    {props.text}
  </Text>
);
