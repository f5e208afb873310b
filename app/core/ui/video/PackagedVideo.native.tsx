import { useEventListener } from "expo";
import { useVideoPlayer, VideoView } from "expo-video";
import { useEffect } from "react";
import { appState } from "@/platform/appState";
import type { PackagedVideoProps } from "./PackagedVideoProps";

/** A film that ships with the application. It plays at once and has no controls. */
export const PackagedVideo = (props: PackagedVideoProps) => {
  const { source, isCovering = false, isLooped = false, isMuted = false, onEnd, style } = props;
  const player = useVideoPlayer(source, (created) => {
    created.loop = isLooped;
    created.muted = isMuted;
    // Music that the learner listens to goes on.
    created.audioMixingMode = "mixWithOthers";
    created.play();
  });
  useEventListener(player, "playToEnd", () => onEnd?.());
  useEventListener(player, "statusChange", ({ status }) => {
    if (status === "error") onEnd?.();
  });
  // The system pauses it in the background, also for its own questions, and leaves it at that.
  useEffect(() => appState.watch((state) => state === "active" && player.play()), [player]);

  return (
    <VideoView
      player={player}
      nativeControls={false}
      contentFit={isCovering ? "cover" : "contain"}
      aria-hidden
      style={style}
    />
  );
};
