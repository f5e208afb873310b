/*
 * Draws a screen with a play triangle in it and a short line below as its stand.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgVideoSite = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M5 4.5h14a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2v-8a2 2 0 0 1 2-2Z" />
    <Path d="m10.3 8 4.2 2.5-4.2 2.5ZM8 20h8" />
  </LineIcon>
);
