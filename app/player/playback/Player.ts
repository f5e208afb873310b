import type { PlayerEventListener } from "./PlayerEventListener";

/**
 * Plays one sound or video. Times are in seconds since the start of the recording. Errors are
 * reported to the listener instead of being thrown.
 */
export interface Player {
  setEventListener(listener: PlayerEventListener): this;
  /** Takes a URL or a file path. The listener is told when the player is ready. */
  load(uri: string): Promise<void>;
  getCurrentPosition(): number;
  /** 0 until the duration is known. */
  getDuration(): number;
  /** Replaces the callback of earlier calls. It runs when the recording has played to its end. */
  play(endCallback?: () => void): void;
  pause(): void;
  seekTo(seconds: number): Promise<void>;
  /** 1 is the normal speed. */
  setRate(rate: number): void;
  /** Also cancels loading. */
  unload(): Promise<void>;
}
