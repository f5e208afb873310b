/*
 * Shows headphones either bare or on a colored tile, using the same path for both. The bare form
 * ignores `symbolColor`.
 */
import { Path } from "@/core/ui/svg";
import { type KindIconProps, KindTile } from "./KindTile";
import { LineIcon } from "./LineIcon";

export enum QVSvgAudioType {
  /** Only the headphones, in the icon's color and without a tile. */
  CLEAR = 0,
  RECTANGLE = 1,
  WITH_WHITE_BORDER = 2,
}

/**
 * The white border follows from `type`, so callers can't set it separately.
 */
interface QVSvgAudioProps extends Omit<KindIconProps, "isWithWhiteBorder"> {
  type?: QVSvgAudioType;
}

/**
 * Spans about 6 to 18 in both directions, so it fits the bare form's view box, which runs from 4
 * to 20 and thus shows it larger.
 */
const HEADPHONES =
  "M6.3 15v-2.7a5.7 5.7 0 0 1 11.4 0V15M6.3 13.2h1.5a.8.8 0 0 1 .8.8v2.4a.8.8 0 0 1-.8.8h-.7a.8.8 0 0 1-.8-.8ZM17.7 13.2h-1.5a.8.8 0 0 0-.8.8v2.4a.8.8 0 0 0 .8.8h.7a.8.8 0 0 0 .8-.8Z";

export const QVSvgAudio = ({
  type = QVSvgAudioType.RECTANGLE,
  color = "#b65ddb",
  symbolColor,
  ...icon
}: QVSvgAudioProps) =>
  type === QVSvgAudioType.CLEAR ? (
    <LineIcon {...icon} color={color} viewBox="4 4 16 16" strokeWidth={1.4}>
      <Path d={HEADPHONES} />
    </LineIcon>
  ) : (
    <KindTile
      {...icon}
      color={color}
      symbolColor={symbolColor}
      isWithWhiteBorder={type === QVSvgAudioType.WITH_WHITE_BORDER}
    >
      <Path d={HEADPHONES} />
    </KindTile>
  );
