/*
 * Draws a plane that flies to the right, as a single closed outline filled by `SolidIcon`.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { SolidIcon } from "./SolidIcon";

export const QVSvgTravel = (props: IconProps) => (
  <SolidIcon {...props}>
    <Path
      d="M21.7 12c0-.9-.8-1.6-1.8-1.6h-4.6L9.9 2.7H7.5l2.4 7.7H5.6L3.9 8.1H2.2l.9 3.9-.9 3.9h1.7l1.7-2.3h4.3l-2.4 7.7h2.4l5.4-7.7h4.6c1 0 1.8-.7 1.8-1.6Z"
      fillRule="evenodd"
    />
  </SolidIcon>
);
