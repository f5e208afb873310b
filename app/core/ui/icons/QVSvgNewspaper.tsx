/*
 * A newspaper page with three lines of text. The second path also draws the edge of the sheet
 * behind it.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export const QVSvgNewspaper = (props: IconProps) => (
  <LineIcon {...props}>
    <Path d="M4.5 4.5h11.5a1 1 0 0 1 1 1V18a2 2 0 0 0 2 2H5.5a2 2 0 0 1-2-2V5.5a1 1 0 0 1 1-1Z" />
    <Path d="M17 9h2.5a1 1 0 0 1 1 1v8a2 2 0 0 1-1.5 2M6.8 8.3h6.9M6.8 12h6.9M6.8 15.7h3.9" />
  </LineIcon>
);
