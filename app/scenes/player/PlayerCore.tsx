import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import { Pressable, useWindowDimensions, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { useStore } from "zustand";
import { inBackground } from "@/api/inBackground";
import { LogTag } from "@/core/shared/LogTag";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { QVSvgPlay } from "@/core/ui/icons/QVSvgPlay";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { ContentType } from "@/database/content/ContentType";
import { keepAwake } from "@/platform/keepAwake";
import type { AbstractPlayerController } from "@/player/control/AbstractPlayerController";
import type { VideoView } from "@/player/video/VideoPlayer";
import { downloadVideoId, videoIdOf } from "@/player/video/videoId";
import { useIsSeen } from "@/scenes/shared/hooks/useIsSeen";
import { YouTubePlayer } from "@/scenes/shared/video/YouTubePlayer";
import { PlayerControls } from "./controls/PlayerControls";

interface PlayerCoreProps {
  content: ContentType;
  controller: AbstractPlayerController;
  isUseLesson?: boolean;
  /** Hides the play icon on a paused video. */
  areControlsDimmed?: boolean;
  onPreviousPageCall?: () => void;
  onNextPageCall?: () => void;
  /** Rendered between the video and the controls. */
  children: ReactNode;
}

/** Everything below the header of a player. In landscape, the video is next to the captions. */
export const PlayerCore = (props: PlayerCoreProps) => {
  const { content, controller, isUseLesson = false } = props;
  const styles = useStyles(PlayerCoreStyles);
  const { width, height } = useWindowDimensions();
  const isWide = width > height;
  const isVideo = controller.playType === "video";

  return (
    <SafeAreaView edges={["bottom", "left", "right"]} style={styles.screen}>
      <LightWhilePlaying controller={controller} />
      <PauseWhileUnseen controller={controller} />
      <View style={[styles.body, isWide && styles.wideBody]}>
        {isVideo && (
          <View style={[styles.video, isWide && styles.wideVideo]}>
            <PlayerVideo content={content} controller={controller} isUseLesson={isUseLesson} />
            {!props.areControlsDimmed && <PausedSign controller={controller} />}
          </View>
        )}
        <View style={styles.pages}>{props.children}</View>
      </View>
      <PlayerControls
        controller={controller}
        onBackward={props.onPreviousPageCall}
        onForward={props.onNextPageCall}
      />
    </SafeAreaView>
  );
};

/** Keeps the screen on during playback. If it turned off, the sound would stop, too. */
const LightWhilePlaying = ({ controller }: Pick<PlayerCoreProps, "controller">) => {
  const isPlaying = useStore(controller.state, (state) => state.isPlaying);
  useEffect(() => (isPlaying ? keepAwake.keepOn() : undefined), [isPlaying]);
  return null;
};

/**
 * Pauses playback while another page or app is in front. A separate component, so that the player
 * doesn't re-render while another page opens.
 */
const PauseWhileUnseen = ({ controller }: Pick<PlayerCoreProps, "controller">) => {
  const isSeen = useIsSeen();
  useEffect(() => {
    if (isSeen) return;
    controller.pauseCurrentState();
    return () => controller.resumeCurrentState();
  }, [controller, isSeen]);
  return null;
};

const PlayerVideo = ({
  content,
  controller,
  isUseLesson,
}: Pick<PlayerCoreProps, "content" | "controller"> & { isUseLesson: boolean }) => {
  const styles = useStyles(PlayerCoreStyles);
  const view = useRef<VideoView>(null);
  const [videoId, setVideoId] = useState(() => videoIdOf(content, isUseLesson));

  const findVideo = useEffectEvent(() => downloadVideoId(content.id, isUseLesson));
  useEffect(() => {
    if (videoId) return;
    findVideo().then(
      (found) => (found ? setVideoId(found) : controller.onVideoMissing()),
      (error) => controller.onVideoError(String(error)),
    );
  }, [videoId, controller]);

  /**
   * If the video's web page is reloaded after an error, `onReady` is called again, but the
   * controller must only load the video once.
   */
  const hasLoaded = useRef(false);
  const load = () => {
    if (hasLoaded.current || !view.current) return;
    hasLoaded.current = true;
    inBackground(controller.loadVideo(view.current), [LogTag.PLAYER]);
  };

  if (!videoId) return <QVLoader />;
  return (
    <View style={styles.frame}>
      <YouTubePlayer
        ref={view}
        videoId={videoId}
        startTime={controller.getStartPosition()}
        height="100%"
        reloadIfError
        onReady={load}
        onChangeState={(state) => controller.onVideoStateChanged(state)}
        onError={(text) => controller.onVideoError(text)}
      />
    </View>
  );
};

/**
 * A play icon on a paused video. It covers the loader if the learner pauses before the video has
 * loaded. Screen readers use the button behind the captions instead.
 */
const PausedSign = ({ controller }: Pick<PlayerCoreProps, "controller">) => {
  const styles = useStyles(PlayerCoreStyles);
  const isPlaying = useStore(controller.state, (state) => state.isPlaying);
  const [hasPlayed, setHasPlayed] = useState(isPlaying);
  if (isPlaying && !hasPlayed) setHasPlayed(true);
  return (
    hasPlayed &&
    !isPlaying && (
      <View aria-hidden style={styles.sign}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={() => controller.play()}
          style={styles.signGround}
        >
          <QVSvgPlay size={36} color="#fff" />
        </Pressable>
      </View>
    )
  );
};

const PlayerCoreStyles = createStyleSheet(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  body: { flex: 1 },
  wideBody: { flexDirection: "row" },
  video: { width: "100%", backgroundColor: "#000" },
  wideVideo: { width: "55%", justifyContent: "center" },
  frame: { width: "100%", aspectRatio: 16 / 9, maxHeight: "100%" },
  sign: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "box-none",
  },
  signGround: { padding: 16, borderRadius: 34, backgroundColor: "#000c" },
  pages: { flex: 1, backgroundColor: colors.background },
}));
