/*
 * Three rounded squares of equal size: two side by side at the top, sharing one path, and one
 * centered below the gap between them.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgBlocks = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M4.5 4h5a.9.9 0 0 1 .9.9v5a.9.9 0 0 1-.9.9h-5a.9.9 0 0 1-.9-.9v-5a.9.9 0 0 1 .9-.9ZM14.5 4h5a.9.9 0 0 1 .9.9v5a.9.9 0 0 1-.9.9h-5a.9.9 0 0 1-.9-.9v-5a.9.9 0 0 1 .9-.9Z" />
    <Path d="M9.5 14h5a.9.9 0 0 1 .9.9v5a.9.9 0 0 1-.9.9h-5a.9.9 0 0 1-.9-.9v-5a.9.9 0 0 1 .9-.9Z" />
  </LineIcon>
);
