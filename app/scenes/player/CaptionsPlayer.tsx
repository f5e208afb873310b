import { useEffect, useEffectEvent, useMemo, useState } from "react";
import { View } from "react-native";
import { useStore } from "zustand";
import { ErrorManager } from "@/api/ErrorManager";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { PlayerSubtitleSettingsStore } from "@/core/stores/PlayerSubtitleSettingsStore";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import { ContentFetcher } from "@/database/content/ContentFetcher";
import type { ContentType } from "@/database/content/ContentType";
import { _ } from "@/i18n/_";
import { CaptionPlayerController } from "@/player/control/CaptionPlayerController";
import { QuizCarouselDots } from "../shared/carousel/QuizCarouselDots";
import { useAppNavigator } from "../shared/navigation/useAppNavigator";
import { PlayerCore } from "./PlayerCore";
import { CaptionSheet, PlayerPage } from "./pages/PlayerPage";
import { usePlayback } from "./usePlayback";

/** Plays the sentences in which a word is used, round and round. */
export const CaptionsPlayer = () => {
  const navigator = useAppNavigator<typeof PAGES.PLAYER.INDEX>();
  const { captions = [], initialCaption, definitionId } = navigator.getRouteParams() ?? {};
  const [played, setPlayed] = useState({ caption: initialCaption, isRepeating: false, round: 0 });
  const index = captions.findIndex(({ id }) => id === played.caption?.id);

  const move = (steps: number, isRepeating: boolean) => {
    const next = index < 0 ? 0 : (index + steps + captions.length) % captions.length;
    // The same caption, too, begins anew.
    setPlayed(({ caption, round }) => ({
      caption: captions[next] ?? caption,
      isRepeating,
      round: round + 1,
    }));
  };
  const back = () => void navigator.back();

  if (!played.caption) return null;
  return (
    <CaptionPlayer
      key={played.round}
      caption={played.caption}
      index={index}
      count={captions.length}
      definitionId={definitionId}
      isRepeating={played.isRepeating}
      onMove={move}
      onBack={back}
      onError={(error) => {
        new ErrorManager(error).log([LogTag.PLAYER]).showToUser(_("Playback error"));
        back();
      }}
    />
  );
};

interface CaptionPlayerProps {
  caption: CaptionType;
  /** In the list; -1 when it isn't there. */
  index: number;
  count: number;
  definitionId?: number;
  isRepeating: boolean;
  /** To the next caption or the one before; the new one may go on repeating. */
  onMove: (steps: number, isRepeating: boolean) => void;
  onBack: () => void;
  onError: (error: unknown) => void;
}

const CaptionPlayer = (props: CaptionPlayerProps) => {
  const { contentId } = props.caption;
  const onError = useEffectEvent(props.onError);
  const [content, setContent] = useState<ContentType>();

  useEffect(() => {
    const load = async () => {
      const found = await new ContentFetcher().fetchContentById(contentId);
      if (!found) throw `Entity content not found: ${contentId}`;
      setContent(found);
    };
    load().catch(onError);
  }, [contentId]);

  const styles = useStyles(CaptionPlayerStyles);
  return content ? <PlayedCaption {...props} content={content} /> : <View style={styles.screen} />;
};

const PlayedCaption = (props: CaptionPlayerProps & { content: ContentType }) => {
  const { caption, content, definitionId, onMove, onBack } = props;
  const styles = useStyles(CaptionPlayerStyles);
  const navigator = useAppNavigator();
  const settings = useStore(PlayerSubtitleSettingsStore, (store) => store.settings);
  const highlighted = useMemo(() => (definitionId ? [definitionId] : []), [definitionId]);
  const controller = usePlayback(
    () =>
      new CaptionPlayerController(content, caption, props.isRepeating, {
        onEnd: () => onMove(1, false),
        onError: props.onError,
      }),
  );

  if (!controller) return <View style={styles.screen} />;
  const move = (steps: number) => onMove(steps, controller.state.getState().isRepeating);
  return (
    <PlayerCore
      content={content}
      controller={controller}
      isHideWordsCounter
      onBack={onBack}
      onSubtitleSettingsPress={() =>
        void navigator.go(PAGES.PLAYER.SUBTITLES, {
          showAutoPause: controller.playType === "audio",
        })
      }
    >
      <QuizCarouselDots count={props.count} index={props.index} />
      <PlayerPage onPrevPress={() => move(-1)} onNextPress={() => move(1)}>
        <CaptionSheet
          caption={caption}
          controller={controller}
          highlightedDefinitionIDs={highlighted}
          displayOptions={settings}
        />
      </PlayerPage>
    </PlayerCore>
  );
};

const CaptionPlayerStyles = createStyleSheet(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
}));
