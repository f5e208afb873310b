import { Pressable, StyleSheet } from "react-native";
import { useStore } from "zustand";
import { _ } from "@/i18n/_";
import type { AbstractPlayerController } from "@/player/control/AbstractPlayerController";

/** Lies behind what stands on the page: a tap beside the words plays or pauses. */
export const PlayPauseGround = ({ controller }: { controller: AbstractPlayerController }) => {
  const isPlaying = useStore(controller.state, (state) => state.isPlaying);
  // An audio has a button of its own for it.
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
