/*
 * A solid apple with a bite out of its right side. The leaf is a separate path, so each shape can
 * be changed without touching the other.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { SolidIcon } from "./SolidIcon";

export const QVSvgApple = (props: IconProps) => (
  <SolidIcon {...props}>
    <Path
      d="M12.3 7.1c.7 0 2-.9 3.5-.9 1.5 0 2.9.7 3.8 2-3.2 1.9-2.7 6.3.6 7.6-.9 2.5-2.6 5.2-4.5 5.2-1.2 0-1.9-.7-3.3-.7s-2.1.7-3.3.7C6.5 21 4 16.5 4 12.6c0-3.9 2.4-6.3 5-6.3 1.5 0 2.6.8 3.3.8Z"
      fillRule="evenodd"
    />
    <Path d="M12.1 5.9C11.9 3.7 13.8 1.7 16 1.5c.2 2.3-1.7 4.3-3.9 4.4Z" fillRule="evenodd" />
  </SolidIcon>
);
