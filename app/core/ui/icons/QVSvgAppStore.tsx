/*
 * Line icon of a shopping bag with an arrow pointing down on its front.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgAppStore = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M5.5 8h13l1 11a1.6 1.6 0 0 1-1.6 1.7H6.1A1.6 1.6 0 0 1 4.5 19Z" />
    <Path d="M8.5 10.5V7a3.5 3.5 0 0 1 7 0v3.5M12 12.8v4.4M9.8 15.2l2.2 2.2 2.2-2.2" />
  </LineIcon>
);
