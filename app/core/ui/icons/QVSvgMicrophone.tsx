/*
 * A microphone capsule held by an arc that passes below it, with a short stem under the arc.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgMicrophone = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M12 3a3.2 3.2 0 0 1 3.2 3.2v5.2a3.2 3.2 0 0 1-6.4 0V6.2A3.2 3.2 0 0 1 12 3Z" />
    <Path d="M5.5 11.2a6.5 6.5 0 0 0 13 0M12 17.7V21" />
  </LineIcon>
);
