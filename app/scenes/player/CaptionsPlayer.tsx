/*
 * Steps through the captions given by the route and remembers which one is playing, with which
 * settings and in which round. Each move replaces these three together and mounts a fresh
 * `CaptionPlayer`, while the header and the downloaded recordings stay. The item that a caption
 * belongs to is loaded separately, so the caption player waits until the loaded item matches the
 * caption. Any failure shows a message and closes the page.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import { ErrorManager } from "@/api/ErrorManager";
import { inBackground } from "@/api/inBackground";
import { PAGES } from "@/core/routes/PAGES";
import { LogTag } from "@/core/shared/LogTag";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { ContentFetcher } from "@/database/content/ContentFetcher";
import type { ContentType } from "@/database/content/ContentType";
import { _ } from "@/i18n/_";
import type { KeptState } from "@/player/control/CaptionPlayerController";
import { playbackMessage } from "@/player/control/playbackMessage";
import { KeptRecordings } from "@/player/playback/KeptRecordings";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { CaptionPlayer } from "./CaptionPlayer";
import { PlayerHeader } from "./PlayerHeader";
import { useFailure } from "./usePlayback";

/**
 * The settings for the first caption, which has no previous one to take them from: normal speed,
 * no repetition.
 */
const UNCHANGED: KeptState = { isRepeating: false, rate: 1 };

/** Plays the captions that contain a word, one after the other, in an endless loop. */
export const CaptionsPlayer = () => {
  const styles = useStyles(CaptionsPlayerStyles);
  const navigator = useAppNavigator<typeof PAGES.PLAYER.INDEX>();
  const { captions = [], initialCaption, definitionId } = navigator.getRouteParams() ?? {};
  const [played, setPlayed] = useState({ caption: initialCaption, kept: UNCHANGED, round: 0 });
  // It is -1 if the initial caption is missing or isn't in the list.
  const index = captions.findIndex(({ id }) => id === played.caption?.id);

  const move = (steps: number, { isRepeating, rate }: KeptState) => {
    // Adding the length keeps the sum from going negative, since `%` keeps the sign. With 5
    // captions, a step of 1 from index 4 gives 10 % 5 = 0, and a step of -1 from index 0 gives 4 %
    // 5 = 4. From index -1, any move goes to the first caption. If the list is empty, there is no
    // caption 0, and the current one plays again.
    const next = index < 0 ? 0 : (index + steps + captions.length) % captions.length;
    // A new `round` restarts the player, even if the next caption is the same one.
    setPlayed(({ caption, round }) => ({
      caption: captions[next] ?? caption,
      kept: { isRepeating, rate },
      round: round + 1,
    }));
  };
  const back = () => void navigator.back();
  const stop = useFailure((error: unknown) => {
    new ErrorManager(error).log([LogTag.PLAYER]).showToUser(playbackMessage(_("Playback error")));
    back();
  });
  const content = useContent(played.caption?.contentId, stop);
  const recordings = useRecordings();

  if (!played.caption || !content) return <View style={styles.screen} />;
  const contentType = content.type === "audio" ? "audio" : "video";
  return (
    <View style={styles.screen}>
      {/* Not part of `CaptionPlayer`, so that a press isn't lost when the caption changes. */}
      <PlayerHeader
        contentId={content.id}
        contentType={contentType}
        hideWordsCounter
        onBackPress={back}
        onSettingsPress={() =>
          void navigator.go(PAGES.PLAYER.SUBTITLES, { showAutoPause: contentType === "audio" })
        }
      />
      {content.id === played.caption.contentId && (
        <CaptionPlayer
          key={played.round}
          caption={played.caption}
          content={content}
          index={index}
          count={captions.length}
          definitionId={definitionId}
          kept={played.kept}
          recordings={recordings}
          onMove={move}
          onError={stop}
        />
      )}
    </View>
  );
};

/** Loads an item. Returns the previous one until the next one has loaded. */
function useContent(id: number | undefined, onError: (error: unknown) => void) {
  // Not cleared when `id` changes, so the header stays in place between captions of different
  // items. Callers must therefore compare the item's ID before they use it with a caption.
  const [content, setContent] = useState<ContentType>();
  // Lets the effect call the latest `onError` without depending on it. As a dependency, a new
  // callback would load the item again.
  const fail = useEffectEvent(onError);

  useEffect(() => {
    if (id === undefined) return;
    // Set to false when the ID changes or the page closes, so that a slow answer for an earlier
    // caption neither replaces the newer item nor reports an error.
    let isWanted = true;
    const load = async () => {
      const found = await new ContentFetcher().fetchContentById(id);
      // A missing item takes the same path as a failed request: `catch` below passes it to `fail`.
      if (!found) throw `Entity content not found: ${id}`;
      if (isWanted) setContent(found);
    };
    load().catch((error) => isWanted && fail(error));
    return () => {
      isWanted = false;
    };
  }, [id]);
  return content;
}

/** Keeps downloaded recordings until the page closes, then deletes them. */
function useRecordings(): KeptRecordings {
  const [recordings] = useState(() => new KeptRecordings());
  // The effect does nothing at the start and only returns a cleanup. The deletion runs in the
  // background because a cleanup can't be awaited.
  useEffect(() => () => inBackground(recordings.remove(), [LogTag.PLAYER]), [recordings]);
  return recordings;
}

const CaptionsPlayerStyles = createStyleSheet(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
}));
