/*
 * Line icon of a key that narrows to a point on the left, with a cross inside it.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgBackspace = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M8.7 5.5H19a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2H8.7a2 2 0 0 1-1.5-.7L2.5 12l4.7-5.8a2 2 0 0 1 1.5-.7Z" />
    <Path d="m11.5 9.5 5 5M16.5 9.5l-5 5" />
  </LineIcon>
);
