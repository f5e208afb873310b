/*
 * An open eye, with a pupil of radius 3 in the exact center of the view box.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgEyeOpen = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M2.5 12S6 5.5 12 5.5 21.5 12 21.5 12 18 18.5 12 18.5 2.5 12 2.5 12Z" />
    <Path d="M12 9a3 3 0 1 0 0 6 3 3 0 0 0 0-6Z" />
  </LineIcon>
);
