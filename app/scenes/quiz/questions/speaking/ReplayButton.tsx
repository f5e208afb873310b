import { useEffect, useState } from "react";
import { ActivityIndicator, Pressable, Text } from "react-native";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { LottieAnimationType } from "@/core/shared/LottieAnimationType";
import { LottieAnimation } from "@/core/ui/animation/LottieAnimation";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { AudioPlayer } from "@/player/playback/AudioPlayer";
import { PlayerEventListener } from "@/player/playback/PlayerEventListener";

/** Lets learners hear their own answer. `recording` is null until it has been saved. */
export const ReplayButton = ({ recording }: { recording: string | null }) => {
  const styles = useStyles(ReplayButtonStyles);
  const { colors } = useTheme();
  const [player] = useState(() => new AudioPlayer());
  const [isPlaying, setIsPlaying] = useState(false);
  useEffect(() => () => inBackground(player.unload(), [LogTag.SPEECH_RECOGNITION]), [player]);
  if (recording === null) return <ActivityIndicator color={colors.gray90} style={styles.button} />;

  const play = async () => {
    setIsPlaying(true);
    const listener = new PlayerEventListener()
      .addStateDispatcher(setIsPlaying)
      .addErrorDispatcher(() => setIsPlaying(false));
    await player.setEventListener(listener).load(recording);
    player.play();
  };
  return (
    <Pressable
      role="button"
      disabled={isPlaying}
      onPress={() => inBackground(play(), [LogTag.SPEECH_RECOGNITION])}
      style={styles.button}
    >
      <LottieAnimation
        type={LottieAnimationType.VOICE_REPLAY}
        isPlaying={isPlaying}
        isLooped
        style={styles.animation}
      />
      <Text style={styles.title}>{_("Replay your answer")}</Text>
    </Pressable>
  );
};

const ReplayButtonStyles = createStyleSheet(({ colors, fonts }) => ({
  button: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
  },
  animation: { width: { S_0: 28, L_744: 36 }, height: { S_0: 28, L_744: 36 } },
  title: {
    color: colors.gray90,
    fontSize: fonts.size.m,
    fontWeight: fonts.weight.semiBold,
    textTransform: "uppercase",
  },
}));
