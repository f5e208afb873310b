/*
 * A classical building with a pediment, four columns and a base line, like a museum.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgCulture = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M3.5 9.2 12 4l8.5 5.2ZM6 12.2v4.6M10 12.2v4.6M14 12.2v4.6M18 12.2v4.6M4 20h16" />
  </LineIcon>
);
