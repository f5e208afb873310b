import type { ReactNode } from "react";
import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { Svg, type SvgProps } from "@/core/ui/svg";

/** An icon's style can also set its color. */
export type IconStyle = ViewStyle & { color?: ColorValue };

export interface IconProps {
  /** The width; the height follows from `viewBox`. Takes precedence over the size in `style`. */
  size?: number;
  /** Takes precedence over the color in `style`. */
  color?: ColorValue;
  style?: StyleProp<IconStyle>;
}

interface IconFrameProps extends IconProps {
  viewBox?: string;
  /** Returns the SVG props that apply the color, such as `fill` or `stroke`. */
  paint: (color: ColorValue) => SvgProps;
  children: ReactNode;
}

const DEFAULT_SIZE = 24;
const DEFAULT_COLOR = "#3994ff";

/** Hidden from screen readers: the button or row around an icon has the label. */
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
      // A separate prop, because phones would apply an opacity in `style` twice.
      opacity={opacity as number | undefined}
      style={rest}
      {...paint(color ?? styleColor ?? DEFAULT_COLOR)}
    >
      {children}
    </Svg>
  );
};
