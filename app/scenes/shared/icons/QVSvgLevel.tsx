/*
 * Turns a numeric level into a count of filled bars and draws them as an SVG that screen readers
 * skip. The count also picks the color if `colored` is set.
 */
import type { StyleProp, ViewStyle } from "react-native";
import { Rect, Svg } from "@/core/ui/svg";
import { useTheme } from "@/core/ui/theme";

interface QVSvgLevelProps {
  level: number;
  style?: StyleProp<ViewStyle>;
  colored?: boolean;
  /** The opacity of the unfilled bars. */
  opacity?: number;
  backgroundColor?: string;
  successColor?: string;
  warningColor?: string;
  errorColor?: string;
  primaryColor?: string;
}

/**
 * All bars end at the same height, as `y + height` is 23.5 for each: 12.5 + 11, 6.5 + 17 and 0.5 +
 * 23.
 */
const BARS = [
  { x: 0, y: 12.5, height: 11 },
  { x: 9, y: 6.5, height: 17 },
  { x: 18, y: 0.5, height: 23 },
];
const LAST_LEVEL = 6;

/** Shows a difficulty level from 1 to 6 as one to three filled bars. */
export const QVSvgLevel = ({
  level,
  style,
  colored = false,
  opacity = 1,
  backgroundColor,
  successColor = "#57d200",
  warningColor = "#fe9a12",
  errorColor = "#e33d3d",
  primaryColor = "#3994ff",
}: QVSvgLevelProps) => {
  const { colors } = useTheme();
  // Two levels share a bar: 3 and 4 both give 2, while 5 gives 3. Levels outside the range, such
  // as 0 or 7, fill no bar.
  const count = level >= 1 && level <= LAST_LEVEL ? Math.ceil(level / 2) : 0;
  // For a count of 0 the index is -1 and the color undefined, which does no harm because no bar is
  // active then.
  const levelColor = [successColor, warningColor, errorColor][count - 1];
  const activeColor = colored ? levelColor : primaryColor;
  return (
    <Svg aria-hidden viewBox="0 0 24 24" style={[{ width: 30, height: 22 }, style]}>
      {BARS.map(({ x, y, height }, index) => {
        const isActive = index < count;
        return (
          <Rect
            key={x}
            x={x}
            y={y}
            width={6}
            height={height}
            rx={3}
            fill={isActive ? activeColor : (backgroundColor ?? colors.progressBackground)}
            opacity={isActive ? 1 : opacity}
          />
        );
      })}
    </Svg>
  );
};
