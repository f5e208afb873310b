import type { ReactNode } from "react";
import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { Svg, type SvgProps } from "@/core/ui/svg";

/** Style sheets keep an icon's colour beside its size, so the style may carry it too. */
export type IconStyle = ViewStyle & { color?: ColorValue };

export interface IconProps {
  /** The width; the height follows from the drawing's proportions. Wins over the style. */
  size?: number;
  /** Wins over the style's colour. */
  color?: ColorValue;
  style?: StyleProp<IconStyle>;
}

interface IconFrameProps extends IconProps {
  viewBox?: string;
  /** How the drawing's shapes take the icon's colour. */
  paint: (color: ColorValue) => SvgProps;
  children: ReactNode;
}

const DEFAULT_SIZE = 24;
const DEFAULT_COLOR = "#3994ff";

/** Icons never speak for themselves: the button or row around them carries the name. */
export const IconFrame = ({
  size,
  color,
  style,
  viewBox = "0 0 24 24",
  paint,
  children,
}: IconFrameProps) => {
  const { width, height, color: styleColor, opacity, ...rest } = StyleSheet.flatten(style) ?? {};
  const [, , boxWidth = 1, boxHeight = 1] = viewBox.split(" ").map(Number);
  const shownWidth = size ?? width ?? height ?? DEFAULT_SIZE;
  const shownHeight =
    typeof shownWidth === "number" && (size !== undefined || height === undefined)
      ? (shownWidth * boxHeight) / boxWidth
      : (height ?? shownWidth);

  return (
    <Svg
      aria-hidden
      viewBox={viewBox}
      width={shownWidth as number | string}
      height={shownHeight as number | string}
      // Within the style, phones would apply it to the drawing once more.
      opacity={opacity as number | undefined}
      style={rest}
      {...paint(color ?? styleColor ?? DEFAULT_COLOR)}
    >
      {children}
    </Svg>
  );
};
