/*
 * A solid disc with a check mark cut out: `evenodd` leaves the inner outline empty, so the
 * background shows through.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { SolidIcon } from "./SolidIcon";

export const QVSvgCheckCircle = (props: IconProps) => (
  <SolidIcon {...props}>
    <Path
      d="M12 2.5a9.5 9.5 0 1 0 0 19 9.5 9.5 0 0 0 0-19ZM17.2 9.6l-6 6a1 1 0 0 1-1.4 0l-3-3a1 1 0 0 1 1.4-1.4l2.3 2.3 5.3-5.3a1 1 0 0 1 1.4 1.4Z"
      fillRule="evenodd"
    />
  </SolidIcon>
);
