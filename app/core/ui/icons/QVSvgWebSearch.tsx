/*
 * Draws a globe with a magnifying glass; the globe's circle stays open at the lower right to make
 * room for the glass.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgWebSearch = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M20.4 9.8a9 9 0 1 0-10.3 11" />
    <Path d="M3.3 9h16.8M3.3 15h6.2M11.6 3c-4.4 5-4.4 13 0 18M11.9 3c1.7 2 2.7 4.3 3 6.6" />
    <Path d="M16 12.7a3.3 3.3 0 1 0 0 6.6 3.3 3.3 0 0 0 0-6.6ZM18.5 18.5l2.5 2.5" />
  </LineIcon>
);
