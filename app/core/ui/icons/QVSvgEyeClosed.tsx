/*
 * A closed eye: the lid is a curve that sags in the middle, with four lashes below it.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgEyeClosed = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M2.5 10S6 15.5 12 15.5 21.5 10 21.5 10" />
    <Path d="m5.2 13.2-1.7 2.3M9.3 15.2l-.8 2.8M14.7 15.2l.8 2.8M18.8 13.2l1.7 2.3" />
  </LineIcon>
);
