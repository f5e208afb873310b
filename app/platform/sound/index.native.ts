import {
  type AudioSource,
  type AudioStatus,
  createAudioPlayer,
  setAudioModeAsync,
} from "expo-audio";
import { files } from "../files";
import type { Sound, SoundEvents, Sounds } from "./types";

/** How often the system reports by itself; the position is asked for in between. */
const REPORT_INTERVAL = 500;

let mode: Promise<void> | undefined;

/** Other applications fall silent while a lesson plays, and a muted phone still speaks. */
const prepareMode = () => {
  mode ??= setAudioModeAsync({
    playsInSilentMode: true,
    interruptionMode: "doNotMix",
    shouldRouteThroughEarpiece: false,
  }).catch(() => {
    // The sound plays in any mode; the next one asks again.
    mode = undefined;
  });
  return mode;
};

async function open(source: AudioSource, events: SoundEvents = {}): Promise<Sound> {
  const { onEnd, onPlayingChanged, onError } = events;
  await prepareMode();
  const player = createAudioPlayer(source, { updateInterval: REPORT_INTERVAL });
  let hasEnded = false;
  let isMeantToPlay = false;

  const pause = () => {
    isMeantToPlay = false;
    player.pause();
  };

  /** Reports may be older than the latest call: only what the device says now counts. */
  const followDevice = () => {
    const { playing, playbackState } = player.currentStatus;
    if (playing === isMeantToPlay || playbackState !== "ready") return;
    isMeantToPlay = playing;
    onPlayingChanged?.(playing);
  };

  const release = () => {
    player.removeAllListeners("playbackStatusUpdate");
    player.pause();
    player.remove();
    // Without it the system's player stays until memory is cleared.
    player.release();
  };

  await new Promise<void>((resolve, reject) => {
    let isLoaded = false;
    const report = (status: AudioStatus) => {
      if (status.error) {
        const error = new Error(`The sound can't be played: ${status.error}`);
        if (isLoaded) onError?.(error);
        else {
          release();
          reject(error);
        }
      } else if (status.didJustFinish) {
        hasEnded = true;
        // At its end the system still means to play, and would go on after a jump back.
        pause();
        onEnd?.();
      } else if (status.isLoaded && !isLoaded) {
        isLoaded = true;
        resolve();
      } else if (isLoaded && status.playing !== isMeantToPlay) followDevice();
    };
    player.addListener("playbackStatusUpdate", report);
    // What was ready before somebody listened isn't told again.
    report(player.currentStatus);
  });

  const seekTo = async (seconds: number) => {
    hasEnded = false;
    await player.seekTo(seconds);
  };

  return {
    position: () => player.currentTime,
    duration: () => player.duration,
    async play() {
      if (hasEnded) await seekTo(0);
      isMeantToPlay = true;
      player.play();
    },
    pause,
    seekTo,
    setRate: (rate) => player.setPlaybackRate(rate, "high"),
    setVolume(volume) {
      player.volume = volume;
    },
    release,
  };
}

export const sounds = {
  load: async (path, events) => open({ uri: await files.addressOf(path) }, events),
  loadAsset: open,
} satisfies Sounds;
