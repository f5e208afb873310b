/*
 * A house whose outline also runs around the doorway, so a single path draws both.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgHome = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M4 10.6 12 4l8 6.6V19a1 1 0 0 1-1 1h-4.2v-5.4a1 1 0 0 0-1-1h-3.6a1 1 0 0 0-1 1V20H5a1 1 0 0 1-1-1Z" />
  </LineIcon>
);
