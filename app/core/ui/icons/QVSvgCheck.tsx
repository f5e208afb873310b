/*
 * A check mark in a view box of 20 by 18, so a `size` of 20 gives a height of 18.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgCheck = (props: IconProps) => (
  <LineIcon {...props} viewBox="0 0 20 18" strokeWidth={2.6}>
    <Path d="m2.5 9.5 5.2 5.3L17.5 3.2" />
  </LineIcon>
);
