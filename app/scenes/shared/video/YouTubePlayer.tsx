/*
 * Connects a web view that plays a video with the `VideoPage` that controls it. Messages and
 * failures of the web view go to the page object, which sends scripts back and reports events to
 * the caller's callbacks. Its store decides what is rendered: the source, whether the web view
 * exists at all, and whether the loader still covers it. The page object lives as long as the
 * component, while the web view can be replaced under it.
 */
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from "react";
import { ActivityIndicator, type DimensionValue, Platform, View } from "react-native";
import { useStore } from "zustand";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { WebView } from "@/platform/webView";
import type { WebViewHandle } from "@/platform/webView/types";
import { VideoPage, type VideoPageEvents } from "@/player/video/VideoPage";
import type { VideoView } from "@/player/video/VideoPlayer";

interface YouTubePlayerProps extends VideoPageEvents {
  ref?: Ref<VideoView>;
  /** Changing the ID has no effect. To play another video, also give the player another `key`. */
  videoId: string;
  /** In seconds. */
  startTime?: number;
  /**
   * Plays or pauses the video, like the methods of `ref`. If undefined, the video starts
   * automatically.
   */
  play?: boolean;
  width?: DimensionValue;
  height?: DimensionValue;
  isAllowToSwitchDifferentTemplateSource?: boolean;
  reloadIfError?: boolean;
}

/** The video website works best with this user agent. */
const USER_AGENT =
  "Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.0 Mobile/15E148 Safari/604.1";

const ADVERTISERS = [
  "doubleclick.net",
  "googleadservices.com",
  "googlesyndication.com",
  "google-analytics.com",
  "googletagservices.com",
];

/**
 * The entries above are in lower case, so the address is converted before it is compared.
 */
const isNoAdvertising = (address: string) =>
  !ADVERTISERS.some((domain) => address.toLowerCase().includes(domain));

/** Plays a video in a web page, which is hidden behind a loader until the video starts. */
export const YouTubePlayer = (props: YouTubePlayerProps) => {
  const { ref, videoId, startTime, play, width = "100%", height = 300 } = props;
  const styles = useStyles(YouTubePlayerStyles);
  const web = useRef<WebViewHandle>(null);
  // Calls the callback from the latest props, if there is one. The page object is created only
  // once, so callbacks given to it directly would remain those of the first render.
  const tell = useEffectEvent(
    <Name extends keyof VideoPageEvents>(
      name: Name,
      ...values: Parameters<NonNullable<VideoPageEvents[Name]>>
    ) => (props[name] as ((...values: unknown[]) => void) | undefined)?.(...values),
  );

  // The initializer runs only for the first render, so later changes to the video ID, start time
  // or source options don't reach the page object.
  const [page] = useState(
    () =>
      new VideoPage({
        videoId,
        startTime,
        canSwitchSource: props.isAllowToSwitchDifferentTemplateSource,
        canReload: props.reloadIfError,
        isHostedOnly: Platform.OS === "web",
        // While no web view is mounted, the ref is null and the script is dropped.
        run: (script) => web.current?.run(script),
        onReady: () => tell("onReady"),
        onChangeState: (state) => tell("onChangeState", state),
        onTimeUpdate: (seconds) => tell("onTimeUpdate", seconds),
        onError: (text) => tell("onError", text),
      }),
  );
  // `attempt` is the key of the web view, so a new value discards the old view and mounts a fresh
  // one.
  const { source, attempt, hasStarted, isGone } = useStore(page.state);
  useImperativeHandle(ref, () => page, [page]);
  // The return value of `watch` becomes the cleanup of the effect, so the arrow function must keep
  // returning it.
  useEffect(() => page.watch(), [page]);

  // Compares with `false` explicitly, because an undefined `play` must not pause a video that
  // starts by itself.
  useEffect(() => {
    if (play) page.play();
    else if (play === false) page.pause();
  }, [page, play]);

  // The web view is mounted even while it is covered, since the video has to load there before it
  // can start. The cover comes after it in order to lie on top.
  return (
    <View style={[styles.box, { width, height }]}>
      {!isGone && (
        <WebView
          key={attempt}
          ref={web}
          source={source}
          title={_("Video")}
          userAgent={USER_AGENT}
          scriptWhenHidden="pauseVideo()"
          isAllowed={isNoAdvertising}
          onMessage={(text) => page.receive(text)}
          onFailure={() => page.failToLoad()}
          onGone={() => page.lose()}
        />
      )}
      {!hasStarted && (
        <View style={styles.cover}>
          <ActivityIndicator size="large" color="#fff" accessibilityLabel={_("Loading")} />
        </View>
      )}
    </View>
  );
};

const YouTubePlayerStyles = createStyleSheet(() => ({
  box: { overflow: "hidden", backgroundColor: "#000" },
  cover: {
    position: "absolute",
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#000",
  },
}));
