/*
 * Two overlapping cards. The rear one is an open line that stops where the front one covers it.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgCards = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M5.5 8.5h9a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2h-9a2 2 0 0 1-2-2v-8a2 2 0 0 1 2-2Z" />
    <Path d="M8 5.2a2 2 0 0 1 2-1.7h8.5a2 2 0 0 1 2 2V14a2 2 0 0 1-1.2 1.8" />
  </LineIcon>
);
