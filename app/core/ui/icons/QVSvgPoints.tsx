/*
 * A solid disc with a five-pointed star cut out of it by the `evenodd` rule, as on a coin.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { SolidIcon } from "./SolidIcon";

export const QVSvgPoints = (props: IconProps) => (
  <SolidIcon {...props}>
    <Path
      d="M12 2.5a9.5 9.5 0 1 0 0 19 9.5 9.5 0 0 0 0-19ZM12 6.2l1.75 3.7 4.05.55-2.95 2.83.72 4.02L12 15.38 8.43 17.3l.72-4.02L6.2 10.45l4.05-.55Z"
      fillRule="evenodd"
    />
  </SolidIcon>
);
