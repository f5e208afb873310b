/*
 * Two angle brackets with a slash between them, as in code.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgDeveloper = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="m8 7.5-4.8 4.7L8 17M16 7.5l4.8 4.7L16 17M13.6 5l-3.2 14.2" />
  </LineIcon>
);
