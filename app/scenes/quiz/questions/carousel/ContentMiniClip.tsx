import { useRef } from "react";
import type { CaptionType } from "@/database/captions/CaptionType";
import { PLAYER_STATES } from "@/player/video/PLAYER_STATES";
import { YouTubePlayer } from "@/scenes/shared/video/YouTubePlayer";

interface ContentMiniClipProps {
  videoId: string;
  caption: Pick<CaptionType, "startTime" | "stopTime">;
  width: number;
  /** Called once, even if the video can't be played. */
  onEndPlay: () => void;
}

/**
 * In seconds. The clip plays on for this time, because the last sound often lasts longer than the
 * caption.
 */
const FADING = 0.32;

/** Plays the part of a video that belongs to a caption. */
export const ContentMiniClip = ({ videoId, caption, width, onEndPlay }: ContentMiniClipProps) => {
  const hasEnded = useRef(false);
  const end = () => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    onEndPlay();
  };
  const stopTime = (caption.stopTime ?? Number.POSITIVE_INFINITY) + FADING;
  return (
    <YouTubePlayer
      videoId={videoId}
      startTime={caption.startTime ?? 0}
      width={width}
      height={(width * 9) / 16}
      isAllowToSwitchDifferentTemplateSource={false}
      onTimeUpdate={(seconds) => seconds > stopTime && end()}
      onChangeState={(state) => state === PLAYER_STATES.ENDED && end()}
      onError={end}
    />
  );
};
