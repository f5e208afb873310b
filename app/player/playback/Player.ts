import type { PlayerEventListener } from "./PlayerEventListener";

/**
 * Plays one thing, a sound or a video. Times are seconds of the media itself. Failures go to the
 * listener; nothing is thrown.
 */
export interface Player {
  setEventListener(listener: PlayerEventListener): this;
  /** A link or the path of a file; the listener hears when it is ready. */
  load(uri: string): Promise<void>;
  getCurrentPosition(): number;
  /** 0 while it isn't known. */
  getDuration(): number;
  /** The callback of the latest call runs whenever the media has played to its end. */
  play(endCallback?: () => void): void;
  pause(): void;
  seekTo(seconds: number): Promise<void>;
  /** 1 is the normal speed. */
  setRate(rate: number): void;
  /** Ends a load, too, that is still under way. */
  unload(): Promise<void>;
}
