/*
 * A case with rounded corners, a handle on top and a curved seam across the front.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgBriefcase = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M5 7.5h14a2 2 0 0 1 2 2V18a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V9.5a2 2 0 0 1 2-2Z" />
    <Path d="M8.5 7.3V5.5a1.5 1.5 0 0 1 1.5-1.5h4a1.5 1.5 0 0 1 1.5 1.5v1.8M3.2 12.5c5.5 2.3 12.1 2.3 17.6 0" />
  </LineIcon>
);
