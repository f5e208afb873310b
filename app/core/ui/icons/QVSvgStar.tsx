/*
 * A five-pointed star, solid by default. The outline is stroked in both states, so a filled and an
 * empty star take up the same space.
 */
import { Path } from "@/core/ui/svg";
import { IconFrame, type IconProps } from "./IconFrame";

interface QVSvgStarProps extends IconProps {
  isFilled?: boolean;
}

export const QVSvgStar = ({ isFilled = true, ...icon }: QVSvgStarProps) => (
  <IconFrame
    {...icon}
    paint={(color) => ({
      fill: isFilled ? color : "none",
      stroke: color,
      strokeWidth: 1.8,
      strokeLinejoin: "round",
    })}
  >
    <Path d="m12 3 2.78 5.77 6.34.85-4.63 4.42 1.14 6.3L12 17.3l-5.63 3.04 1.14-6.3-4.63-4.42 6.34-.85Z" />
  </IconFrame>
);
