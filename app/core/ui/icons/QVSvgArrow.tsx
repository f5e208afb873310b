/*
 * An arrow with a shaft, pointing left by default. The path itself points right; the transform
 * from TURNED is applied to the group around it, not to the whole icon.
 */
import { G, Path } from "@/core/ui/svg";
import { type IconDirection, TURNED } from "./directions";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

interface QVSvgArrowProps extends IconProps {
  direction?: IconDirection;
  isThick?: boolean;
}

export const QVSvgArrow = ({ direction = "left", isThick, ...icon }: QVSvgArrowProps) => (
  <LineIcon {...icon} strokeWidth={isThick ? 3.2 : 2.2}>
    <G transform={TURNED[direction]}>
      <Path d="M3.5 12h17M13 4.5 20.5 12 13 19.5" />
    </G>
  </LineIcon>
);
