import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgKeyboard = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M4.5 5.5h15a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2h-15a2 2 0 0 1-2-2v-9a2 2 0 0 1 2-2Z" />
    <Path d="M6.5 9.6h.01M10.2 9.6h.01M13.8 9.6h.01M17.5 9.6h.01M8 14.5h8" />
  </LineIcon>
);
