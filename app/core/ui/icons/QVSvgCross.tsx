import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgCross = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="m5.5 5.5 13 13M18.5 5.5l-13 13" />
  </LineIcon>
);
