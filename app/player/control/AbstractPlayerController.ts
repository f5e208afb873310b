import { createStore } from "zustand/vanilla";
import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { SpeechStore } from "@/core/stores/SpeechStore";
import type { ContentType } from "@/database/content/ContentType";
import { _ } from "@/i18n/_";
import { AudioPlayer } from "../playback/AudioPlayer";
import { audioLinkOf } from "../playback/audioLinkOf";
import type { Player } from "../playback/Player";
import { PlayerEventListener } from "../playback/PlayerEventListener";
import { Speech } from "../speech/Speech";
import type { PLAYER_STATES } from "../video/PLAYER_STATES";
import { VideoPlayer, type VideoView } from "../video/VideoPlayer";
import { playbackMessage } from "./playbackMessage";

/** What the player shows. Times are in seconds since the start of the section that is played. */
export interface PlaybackState {
  position: number;
  /** 0 until the duration is known. */
  duration: number;
  isPlaying: boolean;
  isLoading: boolean;
  /** Index of the caption that is shown. */
  page: number;
  isRepeating: boolean;
  /** Paused automatically at the end of a caption. */
  isAutoPaused: boolean;
  /** Playback speed: 1 is normal. */
  rate: number;
}

export interface PlayerEnds {
  onEnd?: () => void;
  /** Called with a message for the learner if playback has failed. */
  onError?: (message: string) => void;
}

interface PlayedPart {
  start: number;
  /** 0 if only the player knows the duration. */
  duration: number;
}

const BEGINNING: PlaybackState = {
  position: 0,
  duration: 0,
  isPlaying: false,
  isLoading: false,
  page: 0,
  isRepeating: false,
  isAutoPaused: false,
  rate: 1,
};

const REPORT_INTERVAL = 50;
/** In seconds. Playback ends this early, because some players never report the very end. */
const END_TOLERANCE = 0.25;

/** Controls one playback of one item, from loading until the learner leaves. */
export abstract class AbstractPlayerController {
  readonly state = createStore<PlaybackState>(() => BEGINNING);
  protected readonly listener = new PlayerEventListener();
  protected player: Player | undefined;
  private hasEnded = false;
  private isUnloaded = false;
  /** Whether the item should be playing, even if it is still loading. */
  private wantsToPlay = true;
  private isCovered = false;
  private willResume = false;
  private isInterrupted = false;
  private isSliding = false;

  constructor(
    protected readonly content: ContentType,
    readonly playType: "audio" | "video",
    protected readonly part: PlayedPart,
    private readonly ends: PlayerEnds,
  ) {
    this.state.setState({ duration: part.duration });
    this.listener
      .setPositionDelta(-part.start)
      .addErrorDispatcher((error) => this.fail(error))
      .addOnEndDispatcher(() => this.end())
      .addPositionUpdateDispatcher((position) => this.followPosition(position))
      .addStateDispatcher((isPlaying) => this.followState(isPlaying));
  }

  /** Start of the section that is played, in seconds since the start of the recording. */
  getStartPosition(): number {
    return this.part.start;
  }

  async loadAudio(): Promise<void> {
    this.state.setState({ isLoading: true });
    try {
      const link = await this.getAudioLink();
      await this.load(new AudioPlayer({ updateTimeMs: REPORT_INTERVAL }), link);
    } catch (error) {
      this.fail(error);
    }
    this.state.setState({ isLoading: false });
  }

  /** Needs no link: the view loads the video itself. */
  loadVideo(view: VideoView): Promise<void> {
    return this.load(new VideoPlayer(view, { updateTimeMs: REPORT_INTERVAL }));
  }

  /** While another page covers the player, playback only starts when the learner returns. */
  play(): void {
    if (this.isUnloaded) return;
    if (this.isCovered) this.willResume = true;
    else {
      this.wantsToPlay = true;
      this.player?.play();
    }
  }

  pause(): void {
    this.wantsToPlay = false;
    this.player?.pause();
  }

  togglePlay(): void {
    this.isInterrupted = false;
    if (this.state.getState().isPlaying) this.pause();
    else this.play();
  }

  /**
   * Pauses while the learner looks up a word. `goOn` resumes, unless the learner had paused before.
   */
  interrupt(): void {
    this.isInterrupted ||= this.wantsToPlay;
    this.pause();
  }

  goOn(): void {
    if (this.isInterrupted) this.play();
    this.isInterrupted = false;
  }

  /**
   * Pauses while another page covers the player. `resumeCurrentState` continues if it was playing.
   */
  pauseCurrentState(): void {
    this.willResume = this.wantsToPlay;
    this.isCovered = true;
    this.pause();
  }

  resumeCurrentState(): void {
    this.isCovered = false;
    if (this.willResume) this.play();
  }

  setPlaybackRate(rate: number): void {
    this.state.setState({ rate });
    this.player?.setRate(rate);
  }

  toggleRepeat(): void {
    this.state.setState(({ isRepeating }) => ({ isRepeating: !isRepeating }));
  }

  /** Called when the learner starts to drag the slider. */
  seekStart(): void {
    this.isSliding = true;
    this.player?.pause();
  }

  /** Called while the slider is dragged. Playback is paused until `seekEnd`. */
  onSeek(position: number): void {
    this.state.setState({ position });
  }

  seekEnd(position: number): void {
    this.isSliding = false;
    this.onSeek(position);
    inBackground(this.playFrom(position), [LogTag.PLAYER]);
  }

  onVideoStateChanged(state: PLAYER_STATES): void {
    if (this.player instanceof VideoPlayer) this.player.onStateChanged(state);
  }

  onVideoError(error: string): void {
    new ErrorManager(`Video error: ${error}. Content: ${this.content.id}`).log([LogTag.PLAYER]);
    this.tellError(_("Video playback error."));
  }

  /** Called if neither the device nor the server knows which video belongs to the item. */
  onVideoMissing(): void {
    new ErrorManager(`No video ID. Content: ${this.content.id}`).log([LogTag.PLAYER]);
    this.tellError(_("Incorrect player link."));
  }

  /** Ends playback or loading. Afterwards, nothing is played and no error is reported. */
  unload(): void {
    if (this.isUnloaded) return;
    this.isUnloaded = true;
    this.listener.clearDispatchers();
    if (this.player) inBackground(this.player.unload(), [LogTag.PLAYER]);
  }

  protected getAudioLink(): Promise<string> {
    return audioLinkOf(this.content.id);
  }

  /** Called with each new position, but only while playing. */
  protected followPages(_position: number): void {}

  protected followState(isPlaying: boolean): void {
    // The device may resume sounds by itself, for example after a phone call.
    if (isPlaying && this.isCovered) {
      this.willResume = true;
      this.player?.pause();
      return;
    }
    // A word from the previous page may still be playing.
    if (isPlaying && SpeechStore.getState().data) Speech.getInstance().stop();
    this.wantsToPlay = isPlaying;
    this.state.setState(isPlaying ? { isPlaying, isAutoPaused: false } : { isPlaying });
  }

  /** Returns true if a caption is repeated, so that playback continues. */
  protected abstract repeatAtEnd(): boolean;

  protected async playFrom(position: number): Promise<void> {
    this.hasEnded = false;
    this.wantsToPlay = true;
    await this.player?.seekTo(position + this.part.start);
    // The learner may have paused in the meantime.
    if (this.wantsToPlay) this.player?.play();
  }

  private async load(player: Player, link = ""): Promise<void> {
    if (this.isUnloaded) return;
    this.player = player.setEventListener(this.listener);
    await player.load(link);
    if (this.isUnloaded) return;
    // The learner may have jumped to another position during loading.
    const place = this.part.start + this.state.getState().position;
    if (place > 0) await player.seekTo(place);
    if (this.isUnloaded) return;
    player.setRate(this.state.getState().rate);
    if (this.wantsToPlay) player.play();
    else player.pause();
  }

  private followPosition(position: number): void {
    if (this.isSliding) return;
    // The duration of a lesson is only known once it plays.
    const duration = this.part.duration || this.player?.getDuration() || 0;
    this.state.setState({ position, duration });
    if (this.state.getState().isPlaying) this.followPages(position);
    if (duration > 0 && position >= duration - END_TOLERANCE) this.end();
  }

  private end(): void {
    if (this.hasEnded) return;
    this.hasEnded = true;
    if (this.repeatAtEnd()) return;
    this.pause();
    this.ends.onEnd?.();
    this.unload();
  }

  private fail(error: unknown): void {
    if (this.isUnloaded) return;
    const reason = new ErrorManager(error).getMessage();
    new ErrorManager(`Player error: ${reason}. Content: ${this.content.id}`).log([LogTag.PLAYER]);
    this.tellError(
      this.content.type === "audio"
        ? _("Can't play audio. Incorrect format.")
        : _("Sorry, but this content is not available right now."),
    );
  }

  private tellError(message: string): void {
    if (!this.isUnloaded) this.ends.onError?.(playbackMessage(message));
  }
}
