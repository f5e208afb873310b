/*
 * Two solid upright bars with rounded corners. Each is 5 units wide, with a gap of 3 between them
 * centered on x 12.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { SolidIcon } from "./SolidIcon";

export const QVSvgPause = (props: IconProps) => (
  <SolidIcon {...props}>
    <Path
      d="M7.2 4h1.6A1.7 1.7 0 0 1 10.5 5.7v12.6A1.7 1.7 0 0 1 8.8 20H7.2a1.7 1.7 0 0 1-1.7-1.7V5.7A1.7 1.7 0 0 1 7.2 4ZM15.2 4h1.6a1.7 1.7 0 0 1 1.7 1.7v12.6a1.7 1.7 0 0 1-1.7 1.7h-1.6a1.7 1.7 0 0 1-1.7-1.7V5.7A1.7 1.7 0 0 1 15.2 4Z"
      fillRule="evenodd"
    />
  </SolidIcon>
);
