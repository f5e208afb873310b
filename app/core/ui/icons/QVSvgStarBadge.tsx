/*
 * Draws a filled disc with a wavy edge and, by default, a check mark on top of it. Both outlines
 * are computed once, when the module loads, so a render only looks one up by its number of
 * corners. The disc takes the color that `IconFrame` hands to `paint`, while the check mark is
 * stroked in `checkColor`.
 */
import type { ColorValue } from "react-native";
import { Path } from "@/core/ui/svg";
import { IconFrame, type IconProps } from "./IconFrame";

export enum QVSvgStarBadgeType {
  PLAIN = 0,
  CHECKMARK = 1,
}

export enum QVSvgStarBadgeCorners {
  TEN = 10,
  TWELVE = 12,
}

interface QVSvgStarBadgeProps extends IconProps {
  type?: QVSvgStarBadgeType;
  corners?: QVSvgStarBadgeCorners;
  checkColor?: ColorValue;
}

/** Returns the path of a disc with a wavy edge: one wave for each corner. */
const outline = (corners: number): string => {
  // A step is half a wave, so `2 * corners` steps make a full turn around the center 12,12, and
  // step 0 is at the top. With 12 corners, `at(9.7, 6)` has the angle 0 and gives "21.70 12.00",
  // the rightmost point.
  const at = (radius: number, step: number) => {
    const angle = (step * Math.PI) / corners - Math.PI / 2;
    const x = 12 + radius * Math.cos(angle);
    const y = 12 + radius * Math.sin(angle);
    return `${x.toFixed(2)} ${y.toFixed(2)}`;
  };
  // Even steps are control points that pull the curve outwards, odd steps are the dips where two
  // waves meet. The last wave ends at step `2 * corners - 1`, which is the starting point -1 after
  // a full turn, so the outline closes without a gap.
  const waves = Array.from(
    { length: corners },
    (_, corner) => `Q${at(12.4, 2 * corner)} ${at(9.7, 2 * corner + 1)}`,
  );
  return `M${at(9.7, -1)}${waves.join("")}Z`;
};

const OUTLINES: Record<QVSvgStarBadgeCorners, string> = {
  [QVSvgStarBadgeCorners.TEN]: outline(10),
  [QVSvgStarBadgeCorners.TWELVE]: outline(12),
};

export const QVSvgStarBadge = ({
  type = QVSvgStarBadgeType.CHECKMARK,
  corners = QVSvgStarBadgeCorners.TWELVE,
  checkColor = "#fff",
  ...icon
}: QVSvgStarBadgeProps) => (
  <IconFrame {...icon} paint={(color) => ({ fill: color })}>
    <Path d={OUTLINES[corners]} />
    {type === QVSvgStarBadgeType.CHECKMARK && (
      <Path
        d="m7.8 12.3 2.9 2.9 5.6-6"
        fill="none"
        stroke={checkColor}
        strokeWidth={2.2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    )}
  </IconFrame>
);
