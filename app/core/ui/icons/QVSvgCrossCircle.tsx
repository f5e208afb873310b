/*
 * A solid disc with a diagonal cross cut out of it; `evenodd` turns the inner outline into a hole
 * that shows the background.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { SolidIcon } from "./SolidIcon";

export const QVSvgCrossCircle = (props: IconProps) => (
  <SolidIcon {...props}>
    <Path
      d="M12 2.5a9.5 9.5 0 1 0 0 19 9.5 9.5 0 0 0 0-19ZM8.3 7.2 12 10.9l3.7-3.7a.78.78 0 0 1 1.1 1.1L13.1 12l3.7 3.7a.78.78 0 0 1-1.1 1.1L12 13.1l-3.7 3.7a.78.78 0 0 1-1.1-1.1l3.7-3.7-3.7-3.7a.78.78 0 0 1 1.1-1.1Z"
      fillRule="evenodd"
    />
  </SolidIcon>
);
