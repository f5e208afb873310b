import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgChatBubble = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M12 4c5 0 8.8 3.3 8.8 7.4s-3.8 7.4-8.8 7.4c-1.2 0-2.3-.2-3.3-.5L4.3 20l1.2-3.6a6.7 6.7 0 0 1-2.3-5C3.2 7.3 7 4 12 4Z" />
    <Path d="M8.2 11.4h.01M12 11.4h.01M15.8 11.4h.01" />
  </LineIcon>
);
