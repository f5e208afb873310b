/*
 * Loads one sound at a time, from a server or a file path, and turns what happens to it into calls
 * on the listener. `load` drops the current sound, and `open` stores the new one only once it is
 * ready, so the controls have no effect before that. The public methods and the sound's own
 * callbacks meet in `follow`, which starts and stops the position reports. Each `load` has its own
 * abort signal, so a slow one can tell after each wait that it has been superseded.
 */
import { sounds } from "@/platform/sound";
import type { Sound } from "@/platform/sound/types";
import { timers } from "@/platform/timers";
import type { Timer } from "@/platform/timers/types";
import type { Player } from "./Player";
import type { PlayerEventListener } from "./PlayerEventListener";
import { SoundFile } from "./SoundFile";

interface AudioPlayerOptions {
  /** The interval between two position reports, 100 by default. */
  updateTimeMs?: number;
}

/** Plays sound files. Sounds from a server are downloaded first, so that they play without gaps. */
export class AudioPlayer implements Player {
  private sound: Sound | undefined;
  private listener: PlayerEventListener | undefined;
  private endCallback: (() => void) | undefined;
  private reports: Timer | undefined;
  private file: SoundFile | undefined;
  private loading = new AbortController();
  private loaded: Promise<void> = Promise.resolve();
  private seekTarget: number | undefined;

  constructor(private readonly options: AudioPlayerOptions = {}) {}

  setEventListener(listener: PlayerEventListener): this {
    this.listener = listener;
    return this;
  }

  getCurrentPosition(): number {
    // `??` keeps a target of 0: after `seekTo(0)` at second 42, this returns 0 at once and not 42.
    return this.seekTarget ?? this.sound?.position() ?? 0;
  }

  getDuration(): number {
    return this.sound?.duration() ?? 0;
  }

  load(uri: string): Promise<void> {
    this.loading.abort();
    this.sound?.release();
    this.sound = undefined;
    this.loading = new AbortController();
    this.loaded = this.open(uri, this.loading.signal);
    return this.loaded;
  }

  play(endCallback?: () => void): void {
    this.endCallback = endCallback;
    if (!this.sound) return;
    this.sound.play().catch((error) => this.fail(error));
    this.follow(true);
  }

  pause(): void {
    if (!this.sound) return;
    this.sound.pause();
    this.follow(false);
  }

  async seekTo(seconds: number): Promise<void> {
    if (!this.sound) return;
    // Until the device has finished seeking, it may still report the old position.
    this.seekTarget = seconds;
    try {
      await this.sound.seekTo(seconds);
    } catch (error) {
      this.fail(error);
    }
    // A newer seek may have begun meanwhile: if `seekTo(10)` ends after `seekTo(20)` has started,
    // 20 stays the target.
    if (this.seekTarget === seconds) this.seekTarget = undefined;
    this.reportPosition();
  }

  setRate(rate: number): void {
    this.sound?.setRate(rate);
  }

  async unload(): Promise<void> {
    this.loading.abort();
    timers.cancel(this.reports);
    this.sound?.release();
    this.sound = undefined;
    // `open` must have ended before the file is removed, or a download could still be writing to
    // it.
    await this.loaded;
    try {
      await this.file?.remove();
      this.listener?.onUnloaded();
    } catch (error) {
      this.fail(error);
    }
  }

  private async open(uri: string, signal: AbortSignal): Promise<void> {
    try {
      const path = uri.startsWith("http") ? await this.fetch(uri, signal) : uri;
      if (signal.aborted) return;
      const sound = await sounds.load(path, {
        onEnd: () => this.finish(),
        onPlayingChanged: (isPlaying) => this.follow(isPlaying),
        onError: (error) => this.fail(error),
      });
      // This sound was never stored in `this.sound`, so nothing else would release it.
      if (signal.aborted) return sound.release();
      this.sound = sound;
      this.listener?.onReady();
    } catch (error) {
      // Errors don't matter any more if the player was unloaded or another sound was loaded.
      if (!signal.aborted) this.fail(error);
    }
  }

  private fetch(uri: string, signal: AbortSignal): Promise<string> {
    this.file = new SoundFile();
    return this.file.fetch(uri, signal);
  }

  private follow(isPlaying: boolean): void {
    // `play` and the sound's own callback can both report the same start, so the old timer must go
    // before a new one begins.
    timers.cancel(this.reports);
    if (isPlaying) {
      this.reports = timers.every(this.options.updateTimeMs ?? 100, () => this.reportPosition());
      this.listener?.onPlayStarted();
    } else {
      this.listener?.onPaused();
      this.reportPosition();
    }
  }

  private reportPosition(): void {
    // A seek can end after `unload`, when there is no position left to report.
    if (this.sound) this.listener?.onPositionUpdated(this.getCurrentPosition());
  }

  private finish(): void {
    timers.cancel(this.reports);
    this.reportPosition();
    this.listener?.onPaused();
    this.listener?.onEnd();
    this.endCallback?.();
  }

  private fail(error: unknown): void {
    this.listener?.onError(error);
  }
}
