/*
 * Three lines of text, the last one shorter, on a tile that is blue by default.
 */
import { Path } from "@/core/ui/svg";
import { type KindIconProps, KindTile } from "./KindTile";

export const QVSvgCourse = ({ color = "#2d5bb9", ...icon }: KindIconProps) => (
  <KindTile {...icon} color={color}>
    <Path d="M6.5 8h11M6.5 12h11M6.5 16h6" />
  </KindTile>
);
