/*
 * A solid triangle pointing right; the path itself rounds the corners.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { SolidIcon } from "./SolidIcon";

export const QVSvgPlay = (props: IconProps) => (
  <SolidIcon {...props}>
    <Path
      d="M7 4.7c0-1.3 1.4-2.1 2.5-1.4l10.9 7.3c1 .7 1 2.1 0 2.8L9.5 20.7C8.4 21.4 7 20.6 7 19.3Z"
      fillRule="evenodd"
    />
  </SolidIcon>
);
