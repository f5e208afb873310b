import { useEventListener } from "expo";
import { useVideoPlayer, VideoView } from "expo-video";
import { useEffect } from "react";
import { appState } from "@/platform/appState";
import type { PackagedVideoProps } from "./PackagedVideoProps";

/** A video that is part of the app. It plays as soon as it is shown, without controls. */
export const PackagedVideo = (props: PackagedVideoProps) => {
  const { source, isCovering = false, isLooped = false, isMuted = false, onEnd, style } = props;
  const player = useVideoPlayer(source, (created) => {
    created.loop = isLooped;
    created.muted = isMuted;
    // Doesn't interrupt the music that the learner is listening to.
    created.audioMixingMode = "mixWithOthers";
    created.play();
  });
  useEventListener(player, "playToEnd", () => onEnd?.());
  useEventListener(player, "statusChange", ({ status }) => {
    if (status === "error") onEnd?.();
  });
  // The system pauses the video in the background and behind system dialogs, but doesn't resume it.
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
