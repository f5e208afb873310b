import { timers } from "@/platform/timers";
import type { Timer } from "@/platform/timers/types";
import type { Player } from "../playback/Player";
import type { PlayerEventListener } from "../playback/PlayerEventListener";
import { PLAYER_STATES } from "./PLAYER_STATES";

/** Controls the video on the screen. */
export interface VideoView {
  play(): void;
  pause(): void;
  seekTo(seconds: number): void;
  setPlaybackRate(rate: number): void;
  getCurrentTime(): number;
  /** 0 until the page has reported the duration. */
  getDuration(): number;
}

export class VideoPlayer implements Player {
  private listener: PlayerEventListener | undefined;
  private endCallback: (() => void) | undefined;
  private reports: Timer | undefined;
  private hasStarted = false;
  private isWanted = false;

  constructor(
    private readonly view: VideoView,
    private readonly options: { updateTimeMs?: number } = {},
  ) {}

  setEventListener(listener: PlayerEventListener): this {
    this.listener = listener;
    return this;
  }

  /** Only starts reporting the position: the view loads the video itself. */
  async load(): Promise<void> {
    timers.cancel(this.reports);
    this.reports = timers.every(this.options.updateTimeMs ?? 100, () =>
      this.listener?.onPositionUpdated(this.getCurrentPosition()),
    );
  }

  getCurrentPosition(): number {
    return this.view.getCurrentTime();
  }

  getDuration(): number {
    return this.view.getDuration();
  }

  play(endCallback?: () => void): void {
    this.endCallback = endCallback;
    this.isWanted = true;
    this.view.play();
    this.listener?.onPlayStarted();
  }

  pause(): void {
    this.isWanted = false;
    this.view.pause();
    this.listener?.onPaused();
  }

  async seekTo(seconds: number): Promise<void> {
    this.view.seekTo(seconds);
  }

  setRate(rate: number): void {
    this.view.setPlaybackRate(rate);
  }

  async unload(): Promise<void> {
    this.pause();
    timers.cancel(this.reports);
    this.listener?.onUnloaded();
  }

  /** Called when the video's page reports a new state, even one that the app didn't request. */
  onStateChanged(state: PLAYER_STATES): void {
    if (state === PLAYER_STATES.PLAYING) this.start();
    if (state === PLAYER_STATES.PAUSED) this.listener?.onPaused();
    if (state !== PLAYER_STATES.ENDED) return;
    this.listener?.onPaused();
    this.listener?.onEnd();
    this.endCallback?.();
  }

  /**
   * Called when the video starts to play. Only then is it certain that the video can be played, so
   * the first start also reports that the player is ready. If the learner has paused during
   * loading, the video is paused again.
   */
  private start(): void {
    if (!this.hasStarted) this.listener?.onReady();
    const isTooLate = !this.hasStarted && !this.isWanted;
    this.hasStarted = true;
    if (isTooLate) this.view.pause();
    else this.listener?.onPlayStarted();
  }
}
