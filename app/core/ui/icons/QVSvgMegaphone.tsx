/*
 * A megaphone that opens to the right, with a handle below and a short line for the sound.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgMegaphone = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M4.5 9.5h4L18 4.8v14.4l-9.5-4.7h-4a1 1 0 0 1-1-1v-3a1 1 0 0 1 1-1Z" />
    <Path d="m7 14.8 1.2 4.7h2.5l-1-4M21 10.5v3" />
  </LineIcon>
);
