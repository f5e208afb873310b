import { Text, View } from "react-native";
import { useStore } from "zustand";
import { DateManager } from "@/core/helpers/DateManager";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { AbstractPlayerController } from "@/player/control/AbstractPlayerController";
import { Slider } from "./Slider";

interface PlayerControlsTimeSliderProps {
  controller: AbstractPlayerController;
}

const textOf = (seconds: number) => new DateManager().getMinutesSecondsString(seconds);

/** The playback slider, between the elapsed and the remaining time. */
export const PlayerControlsTimeSlider = ({ controller }: PlayerControlsTimeSliderProps) => {
  const styles = useStyles(TimeSliderStyles);
  const passed = useStore(controller.state, ({ position }) => textOf(position));
  const left = useStore(controller.state, ({ position, duration }) => textOf(duration - position));
  return (
    <View style={styles.row}>
      <Text style={styles.time}>{passed}</Text>
      <Slider controller={controller} text={passed} />
      <Text style={[styles.time, styles.left]}>{left}</Text>
    </View>
  );
};

const TimeSliderStyles = createStyleSheet(({ colors, fonts }) => ({
  // Not `flex: 1`, which would give the row a height of 0 if it's on a line of its own.
  row: { flexGrow: 1, flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 12 },
  time: {
    minWidth: { S_0: 38, L_744: 48, XXL_1024: 62 },
    color: colors.textSecondary,
    fontSize: fonts.size.s,
    fontVariant: ["tabular-nums"],
  },
  left: { textAlign: "right" },
}));
