/*
 * Lets the learner hear a text at two speeds and shows on each button what the player is doing.
 * Presses and the optional automatic start both go through `speak`, which hands the data to the
 * shared player in the background. The buttons don't wait for its result: they read the playback
 * mode of their data from the speech store.
 */
import { memo, useEffect } from "react";
import { Pressable, View } from "react-native";
import { useStore } from "zustand";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import {
  type SpeechData,
  SpeechPlayMode,
  SpeechStore,
  speechModeOf,
} from "@/core/stores/SpeechStore";
import { createStyleSheet, useBreakpointValue, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";
import { timers } from "@/platform/timers";
import { Speech } from "@/player/speech/Speech";
import { QVSvgSpeech } from "./QVSvgSpeech";
import { SpinningCircle } from "./SpinningCircle";

export enum SpeakerOrientation {
  HORIZONTAL = 0,
  VERTICAL = 1,
}

interface SpeakerProps {
  data: SpeechData;
  /** Plays the speech automatically, shortly after the component appears. */
  isSpeakImmediately?: boolean;
  orientation?: SpeakerOrientation;
}

const DELAY_BY_ITSELF = 600;
const TOUCH_SIZE = 48;

/**
 * The titles also serve as React keys, so they must differ. Each speed has its own loading and
 * playing modes, which is how a button knows that the activity is its own.
 */
const SPEEDS = [
  {
    title: uiText("Listen"),
    isNormal: true,
    loading: SpeechPlayMode.LOADING_NORMAL,
    playing: SpeechPlayMode.PLAY_NORMAL,
    sizes: { S_0: 36, L_744: 42, XXL_1024: 52 },
  },
  {
    title: uiText("Listen at slow speed"),
    isNormal: false,
    loading: SpeechPlayMode.LOADING_SLOW,
    playing: SpeechPlayMode.PLAY_SLOW,
    sizes: { S_0: 27, L_744: 30, XXL_1024: 46 },
  },
];

/** Two buttons that say a word or sentence, at normal speed and slowly. */
export const Speaker = memo((props: SpeakerProps) => {
  const { data, isSpeakImmediately, orientation = SpeakerOrientation.HORIZONTAL } = props;
  const { id, text } = data;
  const styles = useStyles(SpeakerStyles);

  // Depends on the ID and text instead of `data`, so that a new object with the same content
  // doesn't start the speech again. The cleanup cancels a start that is still pending when the
  // speech changes or the component disappears.
  useEffect(() => {
    if (!isSpeakImmediately) return;
    const timer = timers.after(DELAY_BY_ITSELF, () => speak({ id, text }));
    return () => timers.cancel(timer);
  }, [id, text, isSpeakImmediately]);

  return (
    <View style={orientation === SpeakerOrientation.VERTICAL ? styles.column : styles.row}>
      {SPEEDS.map((speed) => (
        <SpeakerButton key={speed.title} data={data} speed={speed} />
      ))}
    </View>
  );
});

const speak = (data: SpeechData, isNormalSpeed = true) =>
  inBackground(Speech.getInstance().play(data, isNormalSpeed), [LogTag.SPEAKER]);

interface SpeakerButtonProps {
  data: SpeechData;
  speed: (typeof SPEEDS)[number];
}

const SpeakerButton = ({ data, speed }: SpeakerButtonProps) => {
  // Both buttons get the same mode, because they pass the same data. While one speed is loading or
  // playing, the other button is therefore disabled too.
  const mode = useStore(SpeechStore, (state) => speechModeOf(data, state));
  const size = useBreakpointValue(speed.sizes);
  const isLoading = mode === speed.loading;
  // The padding enlarges the pressable area to `TOUCH_SIZE`, and an equal negative margin keeps
  // the layout as if it weren't there. An icon of 36 gets (48 - 36) / 2 = 6 on each side. For one
  // of 52 the result would be -2, so it is raised to 0.
  const roomAround = Math.max(0, (TOUCH_SIZE - size) / 2);
  return (
    <Pressable
      role="button"
      aria-label={_(speed.title)}
      aria-busy={isLoading}
      disabled={mode !== SpeechPlayMode.NONE}
      onPress={() => speak(data, speed.isNormal)}
      style={{ padding: roomAround, margin: -roomAround }}
    >
      <View>
        <QVSvgSpeech
          size={size}
          active={mode === speed.playing}
          noCircle={isLoading}
          isSlow={!speed.isNormal}
        />
        {isLoading && <SpinningCircle size={size} />}
      </View>
    </Pressable>
  );
};

const SpeakerStyles = createStyleSheet(() => ({
  row: { flexDirection: "row", alignItems: "center", gap: 15, marginRight: 15 },
  column: { alignItems: "center", gap: 10, marginRight: 15 },
}));
