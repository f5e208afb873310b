import { useId } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { Defs, LinearGradient, Rect, Stop, Svg } from "@/core/ui/svg";
import { useTheme } from "../theme";

export interface GradientStop {
  /** Position between 0 (start) and 1 (end). */
  offset: number;
  stopColor: string;
  stopOpacity: number;
}

interface GradientViewProps {
  style?: StyleProp<ViewStyle>;
  /** Runs from left to right instead of from top to bottom. */
  horizontal?: boolean;
  /** Replaces `colorFrom`, `opacityFrom`, `colorTo` and `opacityTo`. */
  stopPointsArray?: readonly GradientStop[];
  colorFrom?: string;
  opacityFrom?: number;
  colorTo?: string;
  opacityTo?: number;
  rectWidth?: number | string;
  rectHeight?: number | string;
}

/** A gradient. By default, it goes from transparent at the top to the background color. */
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
