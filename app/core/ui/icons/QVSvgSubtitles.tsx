/*
 * Draws a rounded frame with two rows of broken lines in it, like captions at the bottom of a
 * screen.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgSubtitles = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M5 5h14a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2Z" />
    <Path d="M6.8 11.6h3.4M13.6 11.6h3.6M6.8 15.2h6.6M16.8 15.2h.4" />
  </LineIcon>
);
