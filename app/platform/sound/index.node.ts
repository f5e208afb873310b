import { clock } from "../clock/index.node";
import { files } from "../files/index.node";
import { timers } from "../timers";
import type { Timer } from "../timers/types";
import type { Sound, SoundEvents, Sounds } from "./types";

/** A loaded sound as tests see it. */
export interface FakeSound extends Sound {
  source: string | number;
  isPlaying: boolean;
  rate: number;
  volume: number;
  /** Simulates an error during playback, as when the system closes the player. */
  fail(error: unknown): void;
  /** Simulates that the device pauses or resumes the sound. */
  changePlaying(isPlaying: boolean): void;
}

const DEFAULT_DURATION = 10;

/** All sounds that haven't been released, in the order in which they were loaded. */
export let loadedSounds: FakeSound[] = [];
let durationOf = (_source: string | number) => DEFAULT_DURATION;

/**
 * Releases all sounds. `duration` returns the length in seconds of sounds that are loaded later.
 */
export function fakeSounds(duration: typeof durationOf = () => DEFAULT_DURATION): void {
  for (const sound of loadedSounds) sound.release();
  durationOf = duration;
}

/** Simulates a sound, which can't be heard but takes as long as a real one. */
function open(source: string | number, events: SoundEvents = {}): Sound {
  const duration = durationOf(source);
  let from = 0;
  let startedAt = 0;
  let end: Timer | undefined;

  /** Restarts the timing when the position, the speed or the state changes. */
  function change(changes: Partial<FakeSound>, place = sound.position()): void {
    from = place;
    startedAt = clock.now();
    Object.assign(sound, changes);
    timers.cancel(end);
    if (!sound.isPlaying) return;
    end = timers.after(((duration - from) / sound.rate) * 1000, () => {
      change({ isPlaying: false }, duration);
      events.onEnd?.();
    });
  }

  const sound: FakeSound = {
    source,
    isPlaying: false,
    rate: 1,
    volume: 1,
    duration: () => duration,
    position() {
      const played = sound.isPlaying ? ((clock.now() - startedAt) / 1000) * sound.rate : 0;
      return Math.min(from + played, duration);
    },
    play: async () =>
      change({ isPlaying: true }, sound.position() === duration ? 0 : sound.position()),
    pause: () => change({ isPlaying: false }),
    seekTo: async (seconds) => change({}, seconds),
    setRate: (rate) => change({ rate }),
    setVolume: (volume) => change({ volume }),
    fail: (error) => events.onError?.(error),
    changePlaying(isPlaying) {
      change({ isPlaying });
      events.onPlayingChanged?.(isPlaying);
    },
    release() {
      timers.cancel(end);
      loadedSounds = loadedSounds.filter((fakeSound) => fakeSound !== sound);
    },
  };
  loadedSounds.push(sound);
  return sound;
}

export const sounds = {
  async load(path, events) {
    await files.size(path);
    return open(path, events);
  },
  loadAsset: async (asset, events) => open(asset, events),
} satisfies Sounds;
