import type { ReactNode } from "react";
import { IconFrame, type IconProps } from "./IconFrame";

interface LineIconProps extends IconProps {
  strokeWidth?: number;
  viewBox?: string;
  children: ReactNode;
}

/** An icon drawn with rounded lines, by default 2 units wide in a view box of 24 by 24. */
export const LineIcon = ({ strokeWidth = 2, ...frame }: LineIconProps) => (
  <IconFrame
    {...frame}
    paint={(color) => ({
      fill: "none",
      stroke: color,
      strokeWidth,
      strokeLinecap: "round",
      strokeLinejoin: "round",
    })}
  />
);
