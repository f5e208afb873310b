import type { ReactNode } from "react";
import type { ColorValue } from "react-native";
import { Rect } from "@/core/ui/svg";
import { IconFrame, type IconProps } from "./IconFrame";

export interface KindIconProps extends IconProps {
  /** Color of the symbol on the tile; `color` is that of the tile itself. */
  symbolColor?: ColorValue;
  /** Makes the tile stand out from a picture behind it. */
  isWithWhiteBorder?: boolean;
}

/** A colored tile with a symbol that shows the kind of an item, such as audio or video. */
export const KindTile = ({
  color,
  symbolColor = "#fff",
  isWithWhiteBorder = false,
  children,
  ...icon
}: KindIconProps & { color: ColorValue; children: ReactNode }) => (
  <IconFrame
    {...icon}
    paint={() => ({
      fill: "none",
      stroke: symbolColor,
      strokeWidth: 1.9,
      strokeLinecap: "round",
      strokeLinejoin: "round",
    })}
  >
    {isWithWhiteBorder && <Rect width={24} height={24} rx={7} fill="#fff" stroke="none" />}
    <Rect x={1.5} y={1.5} width={21} height={21} rx={5.5} fill={color} stroke="none" />
    {children}
  </IconFrame>
);
