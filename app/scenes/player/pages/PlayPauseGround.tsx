import { Pressable, StyleSheet } from "react-native";
import { useStore } from "zustand";
import { _ } from "@/i18n/_";
import type { AbstractPlayerController } from "@/player/control/AbstractPlayerController";

/** Fills the page behind the words. Tapping it starts or pauses playback. */
export const PlayPauseGround = ({ controller }: { controller: AbstractPlayerController }) => {
  const isPlaying = useStore(controller.state, (state) => state.isPlaying);
  // Audio also has a normal button for this, so keyboards and screen readers don't need this one.
  const isOnlyWay = controller.playType === "video";
  return (
    <Pressable
      role="button"
      aria-label={isPlaying ? _("Pause") : _("Play")}
      aria-hidden={!isOnlyWay}
      focusable={isOnlyWay}
      onPress={() => controller.togglePlay()}
      style={StyleSheet.absoluteFill}
    />
  );
};
