import {
  type AudioSource,
  type AudioStatus,
  createAudioPlayer,
  setAudioModeAsync,
} from "expo-audio";
import { files } from "../files";
import type { Sound, SoundEvents, Sounds } from "./types";

/** In milliseconds. How often the system reports the player's status. */
const REPORT_INTERVAL = 500;

let mode: Promise<void> | undefined;

/** Sets up playback: other apps are paused, and sounds are heard even if the phone is muted. */
const prepareMode = () => {
  mode ??= setAudioModeAsync({
    playsInSilentMode: true,
    interruptionMode: "doNotMix",
    shouldRouteThroughEarpiece: false,
  }).catch(() => {
    // Sounds can be played anyway. The next sound tries to set the mode again.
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

  /**
   * Calls `onPlayingChanged` if the device itself has paused or resumed the sound. Reads the
   * current status, because reports may be older than the latest call.
   */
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
    // Otherwise, the system's player stays in memory until the next garbage collection.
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
        // The system's player isn't paused at the end, and would continue after a jump back.
        pause();
        onEnd?.();
      } else if (status.isLoaded && !isLoaded) {
        isLoaded = true;
        resolve();
      } else if (isLoaded && status.playing !== isMeantToPlay) followDevice();
    };
    player.addListener("playbackStatusUpdate", report);
    // The sound may have been ready before the listener was added.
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
