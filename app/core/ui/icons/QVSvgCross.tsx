/*
 * A diagonal cross. Unless `isThin` is set, the width passed on is undefined, so LineIcon uses its
 * default of 2.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

interface QVSvgCrossProps extends IconProps {
  isThin?: boolean;
}

export const QVSvgCross = ({ isThin, ...icon }: QVSvgCrossProps) => (
  <LineIcon {...icon} strokeWidth={isThin ? 1.2 : undefined}>
    <Path d="m5.5 5.5 13 13M18.5 5.5l-13 13" />
  </LineIcon>
);
