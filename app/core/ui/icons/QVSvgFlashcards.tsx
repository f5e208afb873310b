/*
 * Two overlapping cards on a tile that is orange by default. Only the uncovered edge of the rear
 * card is drawn.
 */
import { Path } from "@/core/ui/svg";
import { type KindIconProps, KindTile } from "./KindTile";

export const QVSvgFlashcards = ({ color = "#e07b00", ...icon }: KindIconProps) => (
  <KindTile {...icon} color={color}>
    <Path d="M6.7 10h7.1a1 1 0 0 1 1 1v5.2a1 1 0 0 1-1 1H6.7a1 1 0 0 1-1-1V11a1 1 0 0 1 1-1Z" />
    <Path d="M9 6.8h8.2a1 1 0 0 1 1 1v5.6" />
  </KindTile>
);
