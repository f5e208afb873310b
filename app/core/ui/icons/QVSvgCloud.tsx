/*
 * Draws the cloud icon in two line weights. The cloud's outline is left open at the bottom, from x
 * 7.5 to 16.5, where the arrow passes through.
 */
import { Path } from "@/core/ui/svg";
import type { IconProps } from "./IconFrame";
import { LineIcon } from "./LineIcon";

export enum SVGCloudType {
  /**
   * A line of 1.5 units, thinner than LineIcon's default of 2.
   */
  NORMAL = 0,
  /**
   * A line of 2.2 units.
   */
  THICKER = 1,
}

/** A cloud with an arrow down: download for offline use. */
export const QVSvgCloud = ({
  type = SVGCloudType.NORMAL,
  ...icon
}: IconProps & { type?: SVGCloudType }) => (
  <LineIcon {...icon} strokeWidth={type === SVGCloudType.THICKER ? 2.2 : 1.5}>
    <Path d="M7.5 17.5H6.8a4.4 4.4 0 0 1-.6-8.8 6 6 0 0 1 11.5 1.1 3.9 3.9 0 0 1 0 7.7h-1.2" />
    <Path d="M12 12v8.5M8.8 17.5l3.2 3.2 3.2-3.2" />
  </LineIcon>
);
