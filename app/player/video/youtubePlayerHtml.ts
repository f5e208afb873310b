/*
 * Builds the HTML page in which the video website's player runs, with a small script between the
 * player and the app. Once the website's script has loaded, it creates the player, whose events go
 * to the app as JSON messages. The first time the video plays, a timer starts that reports the
 * position every 100 ms, and the duration whenever it has changed. In the other direction, the app
 * runs short scripts that call the functions assigned to `window`, so those names must match the
 * commands in `VideoPage`. The commands use `player`, so they must wait for the "ready" message.
 */
import { LanguageFactory } from "@/i18n/LanguageFactory";

/**
 * When this script has loaded, it calls the global function `onYouTubeIframeAPIReady`, so that
 * name must not change. If loading fails, the `onerror` handler can't report it at once, because
 * `post` is only declared in the inline script further down. It therefore sets `window.onload`,
 * which runs after the whole page has been read.
 */
const API_SCRIPT = "https://www.youtube.com/iframe_api";
/** This host sets no cookies. */
const EMBEDDING_HOST = "https://www.youtube-nocookie.com";

/** Advertising on top of the video. The page can only hide it outside the player's frame. */
const ADVERTISING = [
  ".video-ads",
  ".ytp-ad-module",
  ".ytp-ad-overlay-container",
  ".ytp-ad-player-overlay",
  ".ytp-ad-image-overlay",
  ".ytp-ad-overlay-slot",
  ".ytp-ad-overlay-image",
  ".ytp-ad-overlay-close-button",
  ".ytp-ad-skip-button",
  ".ytp-ad-text",
  ".ytp-ad-progress-list",
  ".ytp-ad-persistent-progress-bar",
  ".ytp-ad-persistent-progress-bar-container",
  ".ytp-ad-message-container",
  ".ytp-ad-player-overlay-instream-info",
].join(", ");

/** `createHtmlWithLanguageCode` replaces the language (`hl`). */
const PLAYER_OPTIONS = `{
        playsinline: 1, modestbranding: 1, rel: 0, iv_load_policy: 3, cc_load_policy: 0,
        showinfo: 0, controls: 0, fs: 0, autoplay: 0, disablekb: 1, enablejsapi: 1,
        origin: location.origin, widget_referrer: location.origin, host: "${EMBEDDING_HOST}",
        loop: 0, playlist: "", color: "white", hl: 'en-US', mute: 0, start: 0, end: 0, vq: "medium"
      }`;

/**
 * A page that plays a video from the video website and reports its state to the app. If it fails,
 * it is replaced by a hosted page with the same messages and commands.
 */
export const youtubePlayerHtml = `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<style>
  html, body {
    margin: 0; padding: 0; width: 100%; height: 100%; overflow: hidden; background: #000;
    -webkit-tap-highlight-color: transparent; -webkit-touch-callout: none;
    -webkit-user-select: none; user-select: none;
  }
  #player { position: absolute; inset: 0; background: #000; }
  iframe { width: 100%; height: 100%; border: 0; outline: 0; }
  button:active, button:focus, button:hover, *:active { background: none; outline: 0; }
  ${ADVERTISING} {
    display: none !important; opacity: 0 !important; pointer-events: none !important;
    width: 0 !important; height: 0 !important;
  }
</style>
<div id="player"></div>
<script src="${API_SCRIPT}" onerror="window.onload = () => post({ type: 'blocked' })"></script>
<script>
  const PLAYING = 1, TICK = 100;
  let player, timer, duration = 0;

  function post(message) {
    const text = JSON.stringify(message);
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else parent.postMessage(text, "*");
  }

  function onYouTubeIframeAPIReady() {
    player = new YT.Player("player", {
      width: "100%", height: "100%", videoId: "",
      playerVars: ${PLAYER_OPTIONS},
      events: { onReady: onPlayerReady, onStateChange: onPlayerStateChange, onError: onPlayerError }
    });
  }

  const onPlayerReady = () => post({ type: "ready" });
  const onPlayerError = ({ data }) => post({ type: "error", code: data });

  function onPlayerStateChange({ data }) {
    if (data === PLAYING) timer ??= setInterval(onTimeUpdate, TICK);
    post({ type: "stateChange", state: data, isPlaying: data === PLAYING });
  }

  function onTimeUpdate() {
    post({ type: "timeUpdate", currentTime: player.getCurrentTime() });
    if (duration === player.getDuration()) return;
    duration = player.getDuration();
    post({ type: "durationChange", duration });
  }

  Object.assign(window, {
    playVideo(seconds) {
      if (seconds !== undefined) player.seekTo(seconds, true);
      player.playVideo();
    },
    pauseVideo: () => player.pauseVideo(),
    seekTo: (seconds) => player.seekTo(seconds, true),
    setPlaybackRate: (rate) => player.setPlaybackRate(rate),
    loadVideo: (id, seconds) => player.loadVideoById(id, seconds),
    mute: () => player.mute(),
    unMute: () => player.unMute()
  });

  /* Browsers can't run scripts in another site's frame, so the app sends them as messages. */
  addEventListener("message", ({ source, data }) => {
    if (source === parent && source !== window && typeof data === "string") new Function(data)();
  });
</script>`;

/** Returns the page with the player in the language that the learner is learning. */
export function createHtmlWithLanguageCode(): string {
  // Without a language code, the replacement below leaves the page as it is.
  const language = LanguageFactory.getCurrent().bcp47 || "en-US";
  // A text pattern replaces only the first match, and the quotes are part of it. The options must
  // therefore keep `'en-US'` in single quotes, and the same text must not appear earlier in the
  // page. With "fr", the player gets `hl: 'fr'`.
  return youtubePlayerHtml.replace("'en-US'", `'${language}'`);
}
