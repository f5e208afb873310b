/*
 * Two sliders with their knobs on opposite sides. The lines stop at the knobs' edges, because the
 * circles have no fill to hide them.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgFilter = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M4 7h8.5M18.5 7H20M4 17h1.5M11.5 17H20" />
    <Path d="M15.5 4a3 3 0 1 0 0 6 3 3 0 0 0 0-6ZM8.5 14a3 3 0 1 0 0 6 3 3 0 0 0 0-6Z" />
  </LineIcon>
);
