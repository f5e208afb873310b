export interface SoundEvents {
  /** The sound has ended. It is paused now, and `play` starts it from the beginning. */
  onEnd?: () => void;
  /**
   * The device has paused or resumed the sound, for example for a call or because of a headset
   * button. Only on phones.
   */
  onPlayingChanged?: (isPlaying: boolean) => void;
  /** Playback has failed after the sound was loaded. */
  onError?: (error: unknown) => void;
}

/** A loaded sound. Times are in seconds. */
export interface Sound {
  position(): number;
  duration(): number;
  /** Plays from the current position, or from the beginning if the sound has ended. */
  play(): Promise<void>;
  pause(): void;
  /** Jumps to this position. If the sound is playing, it continues from there. */
  seekTo(seconds: number): Promise<void>;
  /** 1 is the normal speed. The pitch always stays the same. */
  setRate(rate: number): void;
  /** From 0 to 1. */
  setVolume(volume: number): void;
  /**
   * Stops the sound for good. There are no more events, and no other method may be called
   * afterwards.
   */
  release(): void;
}

/** Loads sounds. Throws if the file is missing or isn't a sound. */
export interface Sounds {
  load(path: string, events?: SoundEvents): Promise<Sound>;
  /** Loads a sound that is packaged with the app. `asset` is what importing the file returns. */
  loadAsset(asset: number, events?: SoundEvents): Promise<Sound>;
}
