/*
 * A compass: a circle with a diamond-shaped needle that points to the upper right.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgExplore = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18Z" />
    <Path d="m15.8 8.2-2.3 5.3-5.3 2.3 2.3-5.3Z" />
  </LineIcon>
);
