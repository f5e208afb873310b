import { useEffect, useRef, useState } from "react";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { NO_AUDIO_FILE_ID } from "@/core/stores/SpeechStore";
import { timers } from "@/platform/timers";
import type { Timer } from "@/platform/timers/types";
import { Speech } from "@/player/speech/Speech";
import { SettingsFactory } from "@/preferences/SettingsFactory";

/**
 * Returns a function that speaks a chosen word, unless autoplay is turned off. Only the latest word
 * is spoken.
 */
export function useSpokenWord(delay = 0): (title: string) => void {
  const [isAutoplay] = useState(() => SettingsFactory.soundSettings().getIsAutoplayEnabled());
  const timer = useRef<Timer>(undefined);
  useEffect(() => () => timers.cancel(timer.current), []);

  return (text) => {
    timers.cancel(timer.current);
    if (!isAutoplay) return;
    timer.current = timers.after(delay, () => {
      const speech = Speech.getInstance();
      const options = { disallowLetters: true };
      inBackground(speech.play({ id: NO_AUDIO_FILE_ID, text }, true, options), [LogTag.QUIZ]);
    });
  };
}
