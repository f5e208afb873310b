/*
 * A rounded box with two lines stacked above it, each shorter than what is below it.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgContent = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M6 10h12a2 2 0 0 1 2 2v6.5a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V12a2 2 0 0 1 2-2Z" />
    <Path d="M6 6.6h12M8.5 3.4h7" />
  </LineIcon>
);
