import { createStore } from "zustand/vanilla";
import { ApiConfig } from "@/api/ApiConfig";
import { KeysStorage } from "@/core/config/KeysStorage";
import { LogFactory } from "@/core/logging/LogFactory";
import { LogTag } from "@/core/shared/LogTag";
import { ConnectionStore } from "@/core/stores/ConnectionStore";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";
import { startTimeout } from "@/platform/timers/startTimeout";
import type { WebViewProps } from "@/platform/webView/types";
import { PLAYER_STATES, playerStateOf } from "./PLAYER_STATES";
import { VideoClock } from "./VideoClock";
import type { VideoView } from "./VideoPlayer";
import { createHtmlWithLanguageCode } from "./youtubePlayerHtml";

type Source = WebViewProps["source"];

export interface VideoPageEvents {
  /** Called when the page is ready to load the video, which then starts by itself. */
  onReady?: () => void;
  onChangeState?: (state: PLAYER_STATES) => void;
  onTimeUpdate?: (seconds: number) => void;
  /** Called when all attempts to play the video have failed. */
  onError?: (text: string) => void;
}

interface VideoPageOptions extends VideoPageEvents {
  videoId: string;
  /** In seconds. */
  startTime?: number;
  /** Whether to try the hosted page (`YOUTUBE_PLAYER_SOURCE_URL`) if the app's own page fails. */
  canSwitchSource?: boolean;
  /** Whether to reload the page several times before giving up. */
  canReload?: boolean;
  /**
   * Always uses the hosted page. Needed in browsers, where the app's own page has no URL: the video
   * website's player requires one.
   */
  isHostedOnly?: boolean;
  run: (script: string) => void;
}

interface VideoPageState {
  source: Source;
  /** Counts reloads: each new number creates a new page. */
  attempt: number;
  hasStarted: boolean;
  /** The system has closed the page. The next `play` creates a new one. */
  isGone: boolean;
}

/** Treats unreadable messages as errors. */
function parse(text: string): Record<string, unknown> {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return { type: "error" };
  }
}

const ERROR_TEXTS: Partial<Record<string, string>> = {
  2: uiText("The request contains an invalid parameter value"),
  5: uiText("The requested content cannot be played"),
  100: uiText("The video has been removed"),
  101: uiText("Embedding not allowed"),
  150: uiText("Incorrect YouTube ID"),
};
const UNKNOWN_ERROR = uiText("Webview error");

const LAST_RELOAD = 8;
/** In milliseconds. If the page reports nothing for this long, the hosted page is tried. */
const LONGEST_SILENCE = 15_000;
/** In milliseconds. The limit for the video to start once the page has loaded. */
const LONGEST_START = 30_000;
/** In milliseconds. Replaces both limits offline. The page may still load from the cache. */
const SILENCE_OFFLINE = 4000;
const RECOVERY_TIME = 4000;
/** The format of video IDs on the video website. Only the hosted page can play other videos. */
const PUBLIC_ID = /^[\w-]{11}$/;

/** Has a `baseAddress`, because the video website's player rejects pages without a URL. */
const ownPage = (): Source => ({
  html: createHtmlWithLanguageCode(),
  baseAddress: ApiConfig.getServerURL(),
});
const hostedPage = (): Source => {
  const address = KeysStorage.getYouTubeSourceURL();
  return address ? { address } : ownPage();
};

/** Controls the web page that plays a video, and switches to another page if it fails. */
export class VideoPage implements VideoView {
  readonly state = createStore<VideoPageState>(() => ({
    source: ownPage(),
    attempt: 0,
    hasStarted: false,
    isGone: false,
  }));
  private readonly clock = new VideoClock();
  private readonly isHostedOnly: boolean;
  private isReady = false;
  private isMuted = true;
  private isWanted = true;
  private isSwitched = false;
  private hasFailed = false;
  private duration = 0;
  private rate = 1;
  private stopWaiting = () => {};

  constructor(private readonly options: VideoPageOptions) {
    this.isHostedOnly = options.isHostedOnly || !PUBLIC_ID.test(options.videoId);
    if (this.isHostedOnly) this.switchToHosted();
  }

  /** Starts waiting for the page to respond. Returns a function that stops waiting. */
  watch(): () => void {
    this.awaitPage();
    return () => this.stopWaiting();
  }

  play(): void {
    this.isWanted = true;
    if (this.state.getState().isGone) this.buildAnew();
    if (!this.isReady) return;
    this.options.run("playVideo()");
    if (!this.state.getState().hasStarted) this.awaitSign(LONGEST_START);
  }

  pause(): void {
    this.isWanted = false;
    if (!this.isReady) return;
    this.options.run("pauseVideo()");
    if (!this.state.getState().hasStarted) this.stopWaiting();
  }

  seekTo(seconds: number): void {
    if (!this.isReady && !this.state.getState().isGone) return;
    this.clock.jumpTo(seconds);
    this.options.run(`seekTo(${seconds})`);
  }

  /** Can also be called before the page is ready. */
  setPlaybackRate(rate: number): void {
    this.rate = rate;
    this.clock.setRate(rate);
    if (this.isReady) this.options.run(`setPlaybackRate(${rate})`);
  }

  getCurrentTime(): number {
    return this.clock.getPosition();
  }

  getDuration(): number {
    return this.duration;
  }

  receive(text: string): void {
    const message = parse(text);
    if (message.type === "ready") this.start();
    if (message.type === "stateChange") this.follow(playerStateOf(message.state));
    if (message.type === "timeUpdate") this.followTime(Number(message.currentTime) || 0);
    if (message.type === "durationChange") this.duration = Number(message.duration) || 0;
    if (message.type === "error") this.fail(ERROR_TEXTS[String(message.code)] ?? UNKNOWN_ERROR);
    if (message.type === "blocked") {
      // The video website's script couldn't be loaded, so there is no player that could recover.
      this.hasFailed = true;
      this.fail(UNKNOWN_ERROR);
    }
  }

  /** Called when the system has closed the page to free memory, usually in the background. */
  lose(): void {
    this.stopWaiting();
    this.isReady = false;
    this.clock.setMoving(false);
    this.state.setState({ isGone: true });
    if (this.isWanted) this.buildAnew();
  }

  /** Called if the page itself can't be loaded. */
  failToLoad(): void {
    this.giveUp(UNKNOWN_ERROR);
  }

  private start(): void {
    this.awaitSign(LONGEST_START);
    this.isReady = true;
    this.isMuted = true;
    this.options.onReady?.();
    const { videoId, startTime = 0 } = this.options;
    // After a reload, continue at the learner's position.
    const start = this.state.getState().hasStarted ? this.clock.getPosition() : startTime;
    // Browsers only let videos start by themselves if they are muted.
    this.options.run(`mute();loadVideo(${JSON.stringify(videoId)},${start})`);
    this.options.run(`setPlaybackRate(${this.rate})`);
  }

  private follow(state: PLAYER_STATES): void {
    const isPlaying = state === PLAYER_STATES.PLAYING;
    this.clock.setMoving(isPlaying);
    if (isPlaying && this.isMuted) {
      this.isMuted = false;
      // After a reload, the video starts by itself, even if the learner has paused in the meantime.
      if (!this.isWanted) this.options.run("pauseVideo()");
      this.options.run("unMute()");
    }
    if (isPlaying) {
      this.stopWaiting();
      this.state.setState({ hasStarted: true });
    }
    this.options.onChangeState?.(state);
  }

  private followTime(seconds: number): void {
    this.clock.report(seconds);
    this.options.onTimeUpdate?.(seconds);
  }

  private fail(text: string): void {
    const { canSwitchSource = true, canReload = false, videoId } = this.options;
    const { attempt } = this.state.getState();
    const isFirst = !this.hasFailed;
    this.hasFailed = true;
    this.stopWaiting();
    // The player often recovers from its first error. If it doesn't, it reports nothing more.
    if (isFirst) this.stopWaiting = startTimeout(RECOVERY_TIME, () => this.fail(text));
    else if (!ConnectionStore.getState().connected) this.giveUp(text);
    else if (!this.isSwitched && canSwitchSource) {
      LogFactory.getOuter().warning(
        `Youtube player has encountered an error. Trying to use different source. YouTube ID: ${videoId}`,
        [LogTag.PLAYER],
      );
      this.switchToHosted();
      this.awaitPage();
    } else if (!canReload || attempt >= LAST_RELOAD) this.giveUp(text);
    else this.reload(attempt);
  }

  private reload(attempt: number): void {
    const isOwn = attempt % 2 === 1 || this.options.canSwitchSource === false;
    const source = isOwn && !this.isHostedOnly ? ownPage() : hostedPage();
    this.state.setState({ source, attempt: attempt + 1 });
    this.awaitPage();
  }

  private buildAnew(): void {
    this.state.setState(({ attempt }) => ({ attempt: attempt + 1, isGone: false }));
    this.awaitPage();
  }

  private switchToHosted(): void {
    this.isSwitched = true;
    this.state.setState({ source: hostedPage() });
  }

  private awaitPage(): void {
    this.isReady = false;
    this.awaitSign(LONGEST_SILENCE);
  }

  private awaitSign(timeout: number): void {
    this.stopWaiting();
    const { connected } = ConnectionStore.getState();
    this.stopWaiting = startTimeout(connected ? timeout : SILENCE_OFFLINE, () => {
      const canSwitch = !this.isSwitched && this.options.canSwitchSource !== false;
      if (!canSwitch || !ConnectionStore.getState().connected) this.giveUp(UNKNOWN_ERROR);
      else {
        this.switchToHosted();
        this.awaitPage();
      }
    });
  }

  private giveUp(text: string): void {
    this.stopWaiting();
    this.options.onError?.(_(text));
  }
}
