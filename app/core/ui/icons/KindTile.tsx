import type { ReactNode } from "react";
import type { ColorValue } from "react-native";
import { G, Rect } from "@/core/ui/svg";
import { IconFrame, type IconProps } from "./IconFrame";

export interface KindIconProps extends IconProps {
  /** The drawing on the tile; `color` is the tile itself. */
  symbolColor?: ColorValue;
  /** Sets the tile off from a picture under it. */
  isWithWhiteBorder?: boolean;
}

/** The tile behind the drawing that tells what kind an item is. */
export const KindTile = ({
  symbolColor = "#fff",
  isWithWhiteBorder = false,
  children,
  ...icon
}: KindIconProps & { children: ReactNode }) => (
  <IconFrame {...icon} paint={(color) => ({ fill: color })}>
    {isWithWhiteBorder && <Rect width={24} height={24} rx={7} fill="#fff" />}
    <Rect x={1.5} y={1.5} width={21} height={21} rx={5.5} />
    <G
      fill="none"
      stroke={symbolColor}
      strokeWidth={1.9}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {children}
    </G>
  </IconFrame>
);
