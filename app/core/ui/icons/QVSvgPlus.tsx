/*
 * A plus sign with arms of equal length that cross at the center.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgPlus = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M12 4.5v15M4.5 12h15" />
  </LineIcon>
);
