/*
 * A graduation cap: a flat diamond on top, the band below it and a tassel at the right.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgSchool = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M12 4.8 2.5 9.4 12 14l9.5-4.6Z" />
    <Path d="M6.3 11.6v4.7c3 2.7 8.4 2.7 11.4 0v-4.7M21.5 9.6v5.2" />
  </LineIcon>
);
