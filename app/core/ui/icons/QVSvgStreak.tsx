/*
 * Draws a flame with a drop-shaped hole. Both outlines are in one path, and the even-odd rule
 * leaves the inner one unpainted.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { SolidIcon } from "./SolidIcon";

export const QVSvgStreak = (props: IconProps) => (
  <SolidIcon {...props}>
    <Path
      d="M12.7 1.8c.4 3.3 5.9 6.2 5.9 12.2a6.6 6.6 0 0 1-6.6 7.2A6.6 6.6 0 0 1 5.4 14c0-2.8 1.3-4.7 2.7-6.2.2 1.8.8 2.8 1.7 3.2.2-3.6.9-6.8 2.9-9.2ZM12.2 12.8c-1.8 1.5-2.7 2.7-2.7 4.1a2.5 2.5 0 0 0 5 0c0-1.6-1.3-2.4-2.3-4.1Z"
      fillRule="evenodd"
    />
  </SolidIcon>
);
