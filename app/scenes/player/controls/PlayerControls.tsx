import type { ComponentType } from "react";
import { ActivityIndicator, View } from "react-native";
import { useStore } from "zustand";
import { Touchable } from "@/core/ui/buttons/Touchable";
import type { IconProps } from "@/core/ui/icons/IconFrame";
import { QVSvgBackward } from "@/core/ui/icons/QVSvgBackward";
import { QVSvgForward } from "@/core/ui/icons/QVSvgForward";
import { QVSvgPause } from "@/core/ui/icons/QVSvgPause";
import { QVSvgPlay } from "@/core/ui/icons/QVSvgPlay";
import { QVSvgRepeat } from "@/core/ui/icons/QVSvgRepeat";
import { FittedText } from "@/core/ui/text/FittedText";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import type { AbstractPlayerController } from "@/player/control/AbstractPlayerController";
import { PlayerControlsTimeSlider } from "./PlayerControlsTimeSlider";

interface PlayerControlsProps {
  controller: AbstractPlayerController;
  onBackward?: () => void;
  onForward?: () => void;
}

/**
 * The controls below a video or audio. Videos have only one row, to leave room for the picture.
 * They need no pause button, because tapping the page pauses them.
 */
export const PlayerControls = ({ controller, onBackward, onForward }: PlayerControlsProps) => {
  const styles = useStyles(PlayerControlsStyles);
  const isPlaying = useStore(controller.state, (state) => state.isPlaying);
  const isLoading = useStore(controller.state, (state) => state.isLoading);
  if (controller.playType === "video")
    return (
      <View style={[styles.row, styles.smallRow]}>
        <PlaybackRateButton controller={controller} />
        <PlayerControlsTimeSlider controller={controller} />
        <RepeatButton controller={controller} />
      </View>
    );
  return (
    <View style={styles.controls}>
      <PlayerControlsTimeSlider controller={controller} />
      <View style={styles.row}>
        <PlaybackRateButton controller={controller} />
        <ControlButton name={_("Previous caption")} Icon={QVSvgBackward} onPress={onBackward} />
        {isLoading ? (
          <ActivityIndicator size="large" accessibilityLabel={_("Loading")} style={styles.button} />
        ) : (
          <ControlButton
            name={isPlaying ? _("Pause") : _("Play")}
            Icon={isPlaying ? QVSvgPause : QVSvgPlay}
            isLarge
            onPress={() => controller.togglePlay()}
          />
        )}
        <ControlButton name={_("Next caption")} Icon={QVSvgForward} onPress={onForward} />
        <RepeatButton controller={controller} />
      </View>
    </View>
  );
};

const RepeatButton = ({ controller }: Pick<PlayerControlsProps, "controller">) => {
  const isRepeating = useStore(controller.state, (state) => state.isRepeating);
  return (
    <ControlButton
      name={_("Repeat caption")}
      Icon={QVSvgRepeat}
      isOn={isRepeating}
      onPress={() => controller.toggleRepeat()}
    />
  );
};

const RATES = [1, 0.75, 0.5];

const PlaybackRateButton = ({ controller }: Pick<PlayerControlsProps, "controller">) => {
  const styles = useStyles(PlayerControlsStyles);
  const rate = useStore(controller.state, (state) => state.rate);
  const next = RATES[(RATES.indexOf(rate) + 1) % RATES.length] ?? 1;
  const isSlow = rate !== 1;
  return (
    <Touchable
      role="button"
      aria-label={_("Playback speed: {0}", rate)}
      onPress={() => controller.setPlaybackRate(next)}
      style={styles.button}
    >
      <View style={[styles.rate, isSlow && styles.rateOn]}>
        <FittedText text={`${rate}x`} style={[styles.rateText, isSlow && styles.rateTextOn]} />
      </View>
    </Touchable>
  );
};

interface ControlButtonProps {
  /** The label for screen readers. */
  name: string;
  Icon: ComponentType<IconProps>;
  isLarge?: boolean;
  /** Set it if the button is a switch. */
  isOn?: boolean;
  onPress?: () => void;
}

const ControlButton = ({ name, Icon, isLarge, isOn, onPress }: ControlButtonProps) => {
  const styles = useStyles(PlayerControlsStyles);
  const { colors } = useTheme();
  const color = isOn ? colors.primary : colors.text;
  return (
    <Touchable
      role={isOn === undefined ? "button" : "switch"}
      aria-label={name}
      aria-checked={isOn}
      disabled={!onPress}
      onPress={onPress}
      style={styles.button}
    >
      <Icon size={isLarge ? 40 : 26} color={onPress ? color : colors.textDisabled} />
    </Touchable>
  );
};

const PlayerControlsStyles = createStyleSheet(({ colors, fonts }) => ({
  controls: {
    alignSelf: "center",
    width: "100%",
    maxWidth: 700,
    paddingHorizontal: { S_0: 16, L_744: 24 },
    paddingBottom: 8,
  },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  smallRow: {
    gap: 4,
    paddingHorizontal: { S_0: 8, L_744: 24 },
    paddingVertical: 4,
    borderTopWidth: 1,
    borderTopColor: colors.barLine,
  },
  button: { minWidth: 48, minHeight: 48, alignItems: "center", justifyContent: "center" },
  rate: {
    width: 42,
    alignItems: "center",
    paddingHorizontal: 2,
    paddingVertical: 4,
    borderWidth: 1.5,
    borderRadius: 6,
    borderColor: colors.text,
  },
  rateOn: { borderColor: colors.primary },
  rateText: { color: colors.text, fontSize: 13, fontWeight: fonts.weight.semiBold },
  rateTextOn: { color: colors.primary },
}));
