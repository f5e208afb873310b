/*
 * Drives a `VideoPage` without a real web view. Tests play the part of the page by passing JSON
 * messages to `receive`, then check the scripts that the page would have run, the source in its
 * state and the calls of the event callbacks. Time only passes when a test advances the fake
 * timers, so limits and estimated positions can be checked exactly.
 */
import { fakeSecureConfig } from "@/platform/secureConfig/index.node";
import { VideoPage } from "./VideoPage";
import { youtubePlayerHtml } from "./youtubePlayerHtml";

const HOSTED = { address: "https://learn.example/player/" };
const events = { onReady: vi.fn(), onChangeState: vi.fn(), onError: vi.fn() };
let scripts: string[];

beforeEach(() => {
  vi.useFakeTimers({ now: 0 });
  vi.clearAllMocks();
  vi.spyOn(console, "warn").mockImplementation(() => {});
  // Without this address, `hostedPage` would fall back to the app's own page, and a switch between
  // the two couldn't be seen.
  fakeSecureConfig({ YOUTUBE_PLAYER_SOURCE_URL: HOSTED.address });
  scripts = [];
});
afterEach(() => void vi.useRealTimers());

const open = (options = {}) =>
  new VideoPage({
    videoId: "abcdefghijk",
    run: (script) => void scripts.push(script),
    ...events,
    ...options,
  });
const post = (page: VideoPage, message: object) => page.receive(JSON.stringify(message));
/**
 * Shortens the app's own page to "own", because its source contains the whole HTML text.
 */
const sourceOf = (page: VideoPage) =>
  "html" in page.state.getState().source ? "own" : page.state.getState().source;

test("a failing video is tried several times before an error is reported", () => {
  const page = open({ canReload: true });
  const seen = Array.from({ length: 11 }, () => {
    post(page, { type: "error", code: 150 });
    return sourceOf(page);
  });
  // Error 1 only starts the recovery time and error 2 switches to the hosted page. Errors 3 to 10
  // cause the eight reloads, which alternate between both pages, starting with the hosted one.
  // Error 11 finds `attempt` at 8, so the page gives up and its source stays as it is.
  const byTurns = Array.from({ length: 8 }, (_, i) => (i % 2 ? "own" : HOSTED));
  expect(seen).toEqual(["own", HOSTED, ...byTurns, "own"]);
  expect(events.onError.mock.calls).toEqual([["Incorrect YouTube ID"]]);
});

test("only the second video error is reported if the server's page can't be used", () => {
  const page = open({ canSwitchSource: false });
  // This is valid JSON, so it counts as a message without a type and is ignored. Text that can't
  // be parsed counts as an error.
  page.receive("null");
  page.receive("no message");
  expect(events.onError).not.toHaveBeenCalled();
  page.receive("no message");
  expect(events.onError).toHaveBeenCalledWith("Webview error");
});

test("the first error of a video is ignored if the video plays within a few seconds", () => {
  const [stuck, playing] = [open(), open()];
  for (const page of [stuck, playing]) post(page, { type: "error", code: 5 });
  // Playing cancels the recovery timer. In the other page it runs out after 4000 ms and repeats
  // the failure, which switches the source.
  post(playing, { type: "stateChange", state: 1 });
  vi.advanceTimersByTime(4000);
  expect([sourceOf(stuck), sourceOf(playing)]).toEqual([HOSTED, "own"]);
});

test("the server's page is tried if the built-in page doesn't respond", () => {
  const page = open();
  page.watch();
  vi.advanceTimersByTime(15_000);
  expect(sourceOf(page)).toEqual(HOSTED);
  expect(events.onError).not.toHaveBeenCalled();
  // The hosted page gets its own 15 seconds. After that there is no other page to switch to.
  vi.advanceTimersByTime(15_000);
  expect(events.onError).toHaveBeenCalledTimes(1);
});

test("the server's page is tried immediately if the script of the video website can't be loaded", () => {
  const page = open();
  // Takes the `onerror` handler and the inline script out of the real page. The `s` flag lets the
  // dots match line breaks.
  const [, onError, script] =
    /onerror="(.*?)".*<script>(.*)<.script>/s.exec(youtubePlayerHtml) ?? [];
  const window = { ReactNativeWebView: { postMessage: (text: string) => page.receive(text) } };
  // Both parts share one function, because the handler calls `post`, which the script declares.
  // The "blocked" message skips the recovery time, so no timer has to be advanced.
  const run = new Function("window", "addEventListener", `${script}; ${onError}; window.onload()`);
  run(window, vi.fn());
  expect(sourceOf(page)).toEqual(HOSTED);
});

test("a video that doesn't start in time causes an error unless it is paused", () => {
  const page = open({ isHostedOnly: true });
  page.watch();
  post(page, { type: "ready" });
  // Pausing before the first start cancels the 30-second limit, and `play` sets it again in full.
  page.pause();
  vi.advanceTimersByTime(60_000);
  expect(events.onError).not.toHaveBeenCalled();
  page.play();
  vi.advanceTimersByTime(30_000);
  expect(events.onError).toHaveBeenCalledTimes(1);
});

test("a video is muted until it plays", () => {
  const page = open({ startTime: 10, canReload: true });
  page.setPlaybackRate(0.5);
  page.play();
  expect(scripts).toEqual([]);
  post(page, { type: "ready" });
  // Neither the rate nor the wish to play is lost before "ready": the rate is stored, and loading
  // starts the video.
  expect(scripts).toEqual(['mute();loadVideo("abcdefghijk",10)', "setPlaybackRate(0.5)"]);
  post(page, { type: "stateChange", state: 1, isPlaying: true });
  post(page, { type: "stateChange", state: 2, isPlaying: false });
  post(page, { type: "stateChange", state: 1, isPlaying: true });
  expect(scripts.slice(2)).toEqual(["unMute()"]);
  expect(events.onChangeState.mock.calls).toEqual([["playing"], ["paused"], ["playing"]]);
  post(page, { type: "timeUpdate", currentTime: 42 });
  post(page, { type: "ready" });
  // `start` runs the load script second to last, before the rate. The position replaces
  // `startTime`, because the video has already played.
  expect(scripts.at(-2)).toBe('mute();loadVideo("abcdefghijk",42)');
});

test("a video continues at the learner's position after the system has closed its page", () => {
  const page = open();
  post(page, { type: "ready" });
  post(page, { type: "stateChange", state: 1 });
  post(page, { type: "timeUpdate", currentTime: 42 });
  page.pause();
  page.lose();
  // The page isn't rebuilt yet, because the learner has paused.
  expect(page.state.getState()).toMatchObject({ isGone: true, attempt: 0 });
  // A seek is accepted although the page is gone, and the clock keeps 30 as the position for the
  // next load.
  page.seekTo(30);
  page.play();
  expect(page.state.getState()).toMatchObject({ isGone: false, attempt: 1 });
  page.pause();
  post(page, { type: "ready" });
  expect(scripts.at(-2)).toBe('mute();loadVideo("abcdefghijk",30)');
  post(page, { type: "stateChange", state: 1 });
  // The pause came while the new page was loading, so it is carried out once the video plays,
  // before the sound returns.
  expect(scripts.slice(-2)).toEqual(["pauseVideo()", "unMute()"]);
});

test("the position in a video is estimated between two reports from the video page", () => {
  const page = open();
  post(page, { type: "ready" });
  post(page, { type: "stateChange", state: 1 });
  post(page, { type: "timeUpdate", currentTime: 5 });
  vi.advanceTimersByTime(80);
  expect(page.getCurrentTime()).toBeCloseTo(5.08);
  vi.advanceTimersByTime(5000);
  // The estimate stops 300 ms after the last report: 5 + 0.3 = 5.3.
  expect(page.getCurrentTime()).toBeCloseTo(5.3);
});

test("an old position from the video page is ignored after a jump", () => {
  const page = open();
  post(page, { type: "ready" });
  post(page, { type: "stateChange", state: 1 });
  post(page, { type: "timeUpdate", currentTime: 5 });
  page.seekTo(60);
  // 10 is more than a second away from 60 and arrives within the jump time, so it is dropped. 60.1
  // is close enough to end the jump.
  post(page, { type: "timeUpdate", currentTime: 10 });
  expect(page.getCurrentTime()).toBe(60);
  post(page, { type: "timeUpdate", currentTime: 60.1 });
  vi.advanceTimersByTime(50);
  expect(page.getCurrentTime()).toBeCloseTo(60.15);
});
