/*
 * An arrowhead without a shaft. The path points right, and TURNED supplies the transform for the
 * chosen direction; `isThick` widens the line from 2.2 to 3.6 units.
 */
import { G, Path } from "@/core/ui/svg";
import { type IconDirection, TURNED } from "./directions";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

interface QVSvgChevronProps extends IconProps {
  direction?: IconDirection;
  isThick?: boolean;
}

export const QVSvgChevron = ({ direction = "right", isThick, ...icon }: QVSvgChevronProps) => (
  <LineIcon {...icon} strokeWidth={isThick ? 3.6 : 2.2}>
    <G transform={TURNED[direction]}>
      <Path d="m8.5 4.5 7.5 7.5-7.5 7.5" />
    </G>
  </LineIcon>
);
