/*
 * Three circles, one at the left and two at the right, with lines that link the left one to the
 * others.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgShare = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M18 3.2a2.6 2.6 0 1 0 0 5.2 2.6 2.6 0 0 0 0-5.2ZM6 9.4a2.6 2.6 0 1 0 0 5.2 2.6 2.6 0 0 0 0-5.2ZM18 15.6a2.6 2.6 0 1 0 0 5.2 2.6 2.6 0 0 0 0-5.2Z" />
    <Path d="m8.4 10.8 7.3-3.8M8.4 13.2l7.3 3.8" />
  </LineIcon>
);
