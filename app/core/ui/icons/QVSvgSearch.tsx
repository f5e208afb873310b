/*
 * A magnifying glass whose handle runs from the rim to the lower right.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgSearch = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M10.8 4a6.8 6.8 0 1 0 0 13.6 6.8 6.8 0 0 0 0-13.6Z" />
    <Path d="m15.8 15.8 4.7 4.7" />
  </LineIcon>
);
