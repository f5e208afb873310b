/*
 * Draws the speech icon, whose colors follow the state of the playback. By default, the drawing
 * lies on a filled circle. Without the circle, it takes the primary color, whether it is active or
 * not.
 */
import { LineIcon } from "@/core/ui/icons/LineIcon";
import { Circle, Path } from "@/core/ui/svg";
import { useTheme } from "@/core/ui/theme";

interface QVSvgSpeechProps {
  size: number;
  /** True while the speech is playing. */
  active?: boolean;
  noCircle?: boolean;
  isSlow?: boolean;
}

/** A speaker icon, or a snail for slow speech. */
export const QVSvgSpeech = ({ size, active, noCircle, isSlow }: QVSvgSpeechProps) => {
  const { colors } = useTheme();
  const [circle, drawing] = active
    ? [colors.primarySupport, colors.background]
    : [colors.primaryReverse, colors.primarySupport];
  // The drawings fit a square of 24, and the view box adds 8 on each side. So the circle spans 12
  // - 20 = -8 to 12 + 20 = 32, exactly the whole box.
  return (
    <LineIcon size={size} viewBox="-8 -8 40 40" color={noCircle ? colors.primary : drawing}>
      {!noCircle && <Circle cx={12} cy={12} r={20} fill={circle} stroke="none" />}
      {isSlow ? (
        <>
          <Path d="M1.5 19.5h15a4.5 4.5 0 0 0 4.5-4.5V9M21 9l-2-3.5M21 9l2-3.5" />
          <Path d="M15.8 19.3a6.8 6.8 0 1 0-11.6 0M13 13a3 3 0 1 0-3 3" />
        </>
      ) : (
        <>
          <Path d="M3 9.5h3.7L12 5v14l-5.3-4.5H3Z" />
          <Path d="M15.8 9.2a4 4 0 0 1 0 5.6M18.7 6.4a8 8 0 0 1 0 11.2" />
        </>
      )}
    </LineIcon>
  );
};
