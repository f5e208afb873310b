import { inBackground } from "@/api/inBackground";
import { FileSystem, SystemDirectoryType } from "@/core/files/FileSystem";
import { LogTag } from "@/core/shared/LogTag";
import { clock } from "@/platform/clock";
import { LEARNERS_PATIENCE } from "@/platform/http/SilenceWatch";
import { sounds } from "@/platform/sound";
import type { Sound } from "@/platform/sound/types";
import { timers } from "@/platform/timers";
import type { Timer } from "@/platform/timers/types";
import type { Player } from "./Player";
import type { PlayerEventListener } from "./PlayerEventListener";

interface AudioPlayerOptions {
  /** How often the position is reported while it plays. */
  updateTimeMs?: number;
}

const TEMPORARY_NAME = "tmp_audio";

/** Names, also of files that are gone: a list of the folder may still hold what is just being removed. */
const ownFiles: string[] = [];

/** An application that ended in the middle left it, whole or half. */
const isLeftOver = (name: string) =>
  name.startsWith(TEMPORARY_NAME) && !ownFiles.some((own) => name.startsWith(own));

/** Plays sounds from files; what lies on a server is fetched first, so that it plays without gaps. */
export class AudioPlayer implements Player {
  private readonly files = new FileSystem();
  private sound: Sound | undefined;
  private listener: PlayerEventListener | undefined;
  private endCallback: (() => void) | undefined;
  private reports: Timer | undefined;
  private downloaded: string | undefined;
  private loading = new AbortController();
  private loaded: Promise<void> = Promise.resolve();
  private seekTarget: number | undefined;

  constructor(private readonly options: AudioPlayerOptions = {}) {}

  setEventListener(listener: PlayerEventListener): this {
    this.listener = listener;
    return this;
  }

  getCurrentPosition(): number {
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
    timers.cancel(this.reports);
    this.reports = timers.every(this.options.updateTimeMs ?? 100, () => this.reportPosition());
    this.listener?.onPlayStarted();
  }

  pause(): void {
    if (!this.sound) return;
    this.sound.pause();
    timers.cancel(this.reports);
    this.listener?.onPaused();
    this.reportPosition();
  }

  async seekTo(seconds: number): Promise<void> {
    if (!this.sound) return;
    // The device may take a moment, and tell the old place meanwhile.
    this.seekTarget = seconds;
    try {
      await this.sound.seekTo(seconds);
    } catch (error) {
      this.fail(error);
    }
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
    await this.loaded;
    try {
      await this.removeDownload();
      this.listener?.onUnloaded();
    } catch (error) {
      this.fail(error);
    }
  }

  private async open(uri: string, signal: AbortSignal): Promise<void> {
    try {
      const path = uri.startsWith("http") ? await this.download(uri, signal) : uri;
      if (signal.aborted) return;
      const sound = await sounds.load(path, {
        onEnd: () => this.finish(),
        onError: (error) => this.fail(error),
      });
      if (signal.aborted) return sound.release();
      this.sound = sound;
      this.listener?.onReady();
    } catch (error) {
      // Whoever left in the middle of a load needn't hear that it ended.
      if (!signal.aborted) this.fail(error);
    }
  }

  private async download(uri: string, signal: AbortSignal): Promise<string> {
    const directory = this.files.getSystemDirectory(SystemDirectoryType.DOCUMENT) ?? "";
    inBackground(this.removeLeftOvers(directory), [LogTag.PLAYER]);
    const name = `${TEMPORARY_NAME}${clock.now()}.mp3`;
    ownFiles.push(name);
    const path = directory + name;
    this.downloaded = path;
    await this.files.download(uri, path, {
      signal,
      longestSilence: LEARNERS_PATIENCE,
    });
    return path;
  }

  private async removeLeftOvers(directory: string): Promise<void> {
    const names = await this.files.getFilesInDirectory(directory);
    for (const name of names.filter(isLeftOver)) await this.files.delete(directory + name);
  }

  private async removeDownload(): Promise<void> {
    if (!this.downloaded) return;
    const path = this.downloaded;
    this.downloaded = undefined;
    if (await this.files.exists(path)) await this.files.delete(path);
  }

  private reportPosition(): void {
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
