/*
 * Draws a play triangle on a `KindTile`; `symbolColor` goes to both, so they change color
 * together.
 */
import { Path } from "@/core/ui/svg";
import { type KindIconProps, KindTile } from "./KindTile";

export const QVSvgVideo = ({ color = "#3994ff", symbolColor = "#fff", ...icon }: KindIconProps) => (
  <KindTile {...icon} color={color} symbolColor={symbolColor}>
    <Path d="m9.5 7.7 7 4.3-7 4.3Z" fill={symbolColor} />
  </KindTile>
);
