/*
 * A slanted pencil with its tip at the lower left; the second path marks off its other end.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgEdit = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="m4 20 1-4.6L16.3 4.1a1.9 1.9 0 0 1 2.7 0l.9.9a1.9 1.9 0 0 1 0 2.7L8.6 19Z" />
    <Path d="m13.9 6.5 3.6 3.6" />
  </LineIcon>
);
