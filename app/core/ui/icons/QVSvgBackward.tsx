/*
 * Two solid triangles pointing left, joined in a single outline, as on a rewind button.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { SolidIcon } from "./SolidIcon";

export const QVSvgBackward = (props: IconProps) => (
  <SolidIcon {...props}>
    <Path
      d="M21 7.2c0-1-1.1-1.6-1.9-1l-6.6 4.8V7.2c0-1-1.1-1.6-1.9-1l-7 5c-.7.5-.7 1.5 0 2l7 4.9c.8.6 1.9 0 1.9-1V13.2l6.6 4.7c.8.6 1.9 0 1.9-1Z"
      fillRule="evenodd"
    />
  </SolidIcon>
);
