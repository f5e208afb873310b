/*
 * A loudspeaker facing right, with two sound waves, the outer one larger.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgSpeaker = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M4 9.5h3.2L12 5.5v13l-4.8-4H4Z" />
    <Path d="M15.5 9.2a4 4 0 0 1 0 5.6M18.2 6.6a7.7 7.7 0 0 1 0 10.8" />
  </LineIcon>
);
