import { useId } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { Defs, LinearGradient, Rect, Stop, Svg } from "@/core/ui/svg";
import { useTheme } from "../theme";

export interface GradientStop {
  /** From 0, the start, to 1, the end. */
  offset: number;
  stopColor: string;
  stopOpacity: number;
}

interface GradientViewProps {
  style?: StyleProp<ViewStyle>;
  /** From left to right; otherwise from top to bottom. */
  horizontal?: boolean;
  /** Takes the place of the four properties of colour and opacity. */
  stopPointsArray?: readonly GradientStop[];
  colorFrom?: string;
  opacityFrom?: number;
  colorTo?: string;
  opacityTo?: number;
  rectWidth?: number | string;
  rectHeight?: number | string;
}

/** Without properties it lets the background colour fade in from the top. */
export const GradientView = (props: GradientViewProps) => {
  const { horizontal = false, rectWidth = "100%", rectHeight = "100%" } = props;
  const { background } = useTheme().colors;
  const { colorFrom = background, opacityFrom = 0, colorTo = background, opacityTo = 1 } = props;
  const stops = props.stopPointsArray ?? [
    { offset: 0, stopColor: colorFrom, stopOpacity: opacityFrom },
    { offset: 1, stopColor: colorTo, stopOpacity: opacityTo },
  ];
  const id = useId();

  return (
    <Svg style={props.style} aria-hidden>
      <Defs>
        <LinearGradient id={id} x1={0} y1={0} x2={horizontal ? 1 : 0} y2={horizontal ? 0 : 1}>
          {stops.map((stop) => (
            <Stop key={stop.offset} {...stop} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect x={0} y={0} width={rectWidth} height={rectHeight} fill={`url(#${id})`} />
    </Svg>
  );
};
