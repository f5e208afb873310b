/*
 * Three solid dots in a row, centered at x 5, 12 and 19, as on a button for more options.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { SolidIcon } from "./SolidIcon";

export const QVSvgDots = (props: IconProps) => (
  <SolidIcon {...props}>
    <Path
      d="M5 9.7a2.3 2.3 0 1 0 0 4.6 2.3 2.3 0 0 0 0-4.6ZM12 9.7a2.3 2.3 0 1 0 0 4.6 2.3 2.3 0 0 0 0-4.6ZM19 9.7a2.3 2.3 0 1 0 0 4.6 2.3 2.3 0 0 0 0-4.6Z"
      fillRule="evenodd"
    />
  </SolidIcon>
);
