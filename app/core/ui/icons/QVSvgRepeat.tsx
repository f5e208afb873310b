/*
 * Two arrows that form a loop: the upper one runs to the right and the lower one to the left.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgRepeat = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M4 11.5V10a3.5 3.5 0 0 1 3.5-3.5H20" />
    <Path d="m16.8 3.2 3.3 3.3-3.3 3.3" />
    <Path d="M20 12.5V14a3.5 3.5 0 0 1-3.5 3.5H4" />
    <Path d="m7.2 20.8-3.3-3.3 3.3-3.3" />
  </LineIcon>
);
