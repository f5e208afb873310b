export interface SoundEvents {
  /** Played to its end; it is paused then, and `play` begins anew. */
  onEnd?: () => void;
  /** The device paused it, or lets it go on: for a call, or at a button of the headset. Phones only. */
  onPlayingChanged?: (isPlaying: boolean) => void;
  /** Broke off after it was loaded. */
  onError?: (error: unknown) => void;
}

/** A loaded sound. Times are in seconds. */
export interface Sound {
  position(): number;
  duration(): number;
  /** Goes on from where it stands. */
  play(): Promise<void>;
  pause(): void;
  /** Plays on if it was playing. */
  seekTo(seconds: number): Promise<void>;
  /** 1 is the normal speed; the pitch stays. */
  setRate(rate: number): void;
  /** From 0 to 1. */
  setVolume(volume: number): void;
  /** Ends it for good: it is silent, reports nothing more and takes no further calls. */
  release(): void;
}

/** Throws when there is no such file or it is no sound. */
export interface Sounds {
  load(path: string, events?: SoundEvents): Promise<Sound>;
  /** A file packaged with the application, as its import gives it. */
  loadAsset(asset: number, events?: SoundEvents): Promise<Sound>;
}
