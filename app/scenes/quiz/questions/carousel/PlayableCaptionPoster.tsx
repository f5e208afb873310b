/*
 * Shows a poster with a play button and swaps it for a video clip while `isPlaying` is set. A
 * press, or a parent that holds the ref, calls `play`, which chooses between the clip and the
 * spoken sentence. The clip ends through `stop`, called by `ContentMiniClip` or the parent, or
 * through the effect, when other speech starts or the screen loses focus. The poster then comes
 * back.
 */
import { useIsFocused } from "@react-navigation/native";
import { type Ref, useEffect, useImperativeHandle, useState } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { useStore } from "zustand";
import { inBackground } from "@/api/inBackground";
import { EntityType } from "@/core/shared/EntityType";
import { LogTag } from "@/core/shared/LogTag";
import { ConnectionStore } from "@/core/stores/ConnectionStore";
import { SpeechStore } from "@/core/stores/SpeechStore";
import { Poster } from "@/core/ui/pictures/Poster";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import { ContentFetcher } from "@/database/content/ContentFetcher";
import { Speech } from "@/player/speech/Speech";
import { SpeechFacade } from "@/player/speech/SpeechFacade";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { PlayEntityButton } from "@/scenes/shared/posters/PlayEntityButton";
import { posterAddress } from "@/scenes/shared/posters/posterAddress";
import { ContentMiniClip } from "./ContentMiniClip";

export interface PlayablePoster {
  play(): void;
  stop(): void;
}

interface PlayableCaptionPosterProps {
  ref?: Ref<PlayablePoster>;
  caption: CaptionType;
  onPlay?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The poster of the video or audio that a caption comes from. Pressing it plays the caption. */
export const PlayableCaptionPoster = (props: PlayableCaptionPosterProps) => {
  const { ref, caption, onPlay, style } = props;
  const styles = useStyles(PlayableCaptionPosterStyles);
  const { colors } = useTheme();
  const [isPlaying, setIsPlaying] = useState(false);
  // Is 0 until the first layout. The clip takes its size from it, and so does the play button,
  // which never gets narrower than 48: a width of 300 gives 75, a width of 120 gives 48.
  const [width, setWidth] = useState(0);
  const { value: content } = useLoaded(
    () => new ContentFetcher().fetchContentByCaptionId(caption.id),
    [caption.id],
    LogTag.QUIZ,
  );
  // Undefined until the content has loaded, and for content without a video. In both cases `play`
  // speaks the sentence instead.
  const videoId = content?.youtubeId;

  /** Plays the clip of a video. For audio, or without a network, only plays the spoken sentence. */
  const play = () => {
    onPlay?.();
    // The connection is read at the time of the press, so a change of it doesn't render the poster
    // again.
    if (videoId && ConnectionStore.getState().connected) {
      // Speech that is still going on would otherwise be heard together with the clip.
      Speech.getInstance().stop();
      setIsPlaying(true);
    } else inBackground(SpeechFacade.playSentence(caption), [LogTag.QUIZ]);
  };
  // Ends just the clip. It doesn't touch a sentence that is being spoken.
  const stop = () => setIsPlaying(false);
  const isInFront = useIsFocused();
  const isOtherHeard = useStore(SpeechStore, ({ data }) => data !== undefined);
  // Runs when one of the two values changes. Speech that falls silent leaves a clip alone, because
  // `isOtherHeard` is then false.
  useEffect(() => {
    if (isOtherHeard || !isInFront) setIsPlaying(false);
  }, [isOtherHeard, isInFront]);
  // Has no dependency list, so the handle is renewed after each render and its `play` sees the
  // current `videoId` and caption.
  useImperativeHandle(ref, () => ({ play, stop }));

  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={style}>
      {isPlaying && videoId ? (
        <ContentMiniClip videoId={videoId} caption={caption} width={width} onEndPlay={stop} />
      ) : (
        <Poster
          url={posterAddress({ type: EntityType.VIDEO, getId: () => caption.contentId })}
          placeholderColor={colors.progressBackground}
        >
          <View style={styles.playPlace}>
            <PlayEntityButton onPress={play} style={{ width: Math.max(width / 4, 48) }} />
          </View>
        </Poster>
      )}
    </View>
  );
};

const PlayableCaptionPosterStyles = createStyleSheet(() => ({
  playPlace: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#0000001a",
  },
}));
