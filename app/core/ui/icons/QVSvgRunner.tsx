import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

/** Marks the learner's position on a progress bar. */
export const QVSvgRunner = (props: IconProps) => (
  <LineIcon {...props} strokeWidth={2.9}>
    <Path d="M13 9l-2.5 5.5 4 2.5-1 5.3M10.2 15.5l-1.7 3.2-4.7.1M13 9l-4.5-.4L6 12M13.3 9.2l2.7 3.1 3.8-.3" />
    <Path d="M15.8 3.7h0" strokeWidth={5.8} />
  </LineIcon>
);
