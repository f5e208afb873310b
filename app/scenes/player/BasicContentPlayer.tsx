/*
 * Loads an item by its tag and plays it, or shows a message if it has no content. The outer
 * component handles loading and chooses the `key` that decides when playback starts from scratch.
 * The inner one creates a controller and shares it with the header, the video and the caption
 * pages. Word lookups act on the same controller: they interrupt playback while a tooltip is open
 * and let it go on afterwards. The page is left through `onEnd` after playback, or through
 * `onBack` after an error.
 */
import { useNavigation } from "@react-navigation/native";
import { useCallback, useEffect, useMemo, useState } from "react";
import { View } from "react-native";
import { useStore } from "zustand";
import { ErrorManager } from "@/api/ErrorManager";
import { PAGES } from "@/core/routes/PAGES";
import type { StartOptions } from "@/core/routes/RouteParams";
import { LogTag } from "@/core/shared/LogTag";
import { PlayerSubtitleSettingsStore } from "@/core/stores/PlayerSubtitleSettingsStore";
import { QVLoader } from "@/core/ui/animation/QVLoader";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { ContentType } from "@/database/content/ContentType";
import { EntityCreator } from "@/database/entities/EntityCreator";
import { _ } from "@/i18n/_";
import { PlayerController } from "@/player/control/PlayerController";
import {
  WordLookupManager,
  WordLookupShowState,
  type WordLookupState,
} from "@/player/lookup/WordLookupManager";
import { DelayRender } from "@/scenes/shared/loading/DelayRender";
import { PageMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import { LookupMultipleDefinitionTooltip } from "@/scenes/shared/lookup/LookupMultipleDefinitionTooltip";
import { WordLookupTooltipPosition } from "@/scenes/shared/lookup/TooltipWithDefinitions";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import type { OnWordPress } from "@/scenes/shared/sentence/useSelectedWord";
import { PlayerCore } from "./PlayerCore";
import { PlayerHeader } from "./PlayerHeader";
import { PlayerPages } from "./pages/PlayerPages";
import { useFailure, usePlayback } from "./usePlayback";

interface BasicContentPlayerProps {
  entityTag: string;
  options?: StartOptions;
  /** Called when playback has ended. By default, the page closes. */
  onEnd?: () => void;
}

/** Plays a video or audio with its captions. */
export const BasicContentPlayer = ({ entityTag, options, onEnd }: BasicContentPlayerProps) => {
  const styles = useStyles(ContentPlayerStyles);
  const navigator = useAppNavigator();
  const loadEntity = () => EntityCreator.getByTag(entityTag);
  const { value: entity, isLoading } = useLoaded(loadEntity, [entityTag], LogTag.PLAYER);
  const isAutoPause = useStore(
    PlayerSubtitleSettingsStore,
    (store) => store.settings.isUseAutoPause,
  );
  // Undefined both if no entity was found and if the entity has no content. Either case leads to
  // the message below.
  const content = entity?.content;
  const back = () => void navigator.back();

  if (isLoading)
    return (
      <View style={styles.screen}>
        <DelayRender>
          <QVLoader />
        </DelayRender>
      </View>
    );
  if (!content)
    return (
      <View style={styles.screen}>
        <PageMessage
          text={_("Sorry, but this content is not available right now.")}
          button={{ title: _("Back"), onPress: back }}
        />
      </View>
    );

  // With an ID of 7, audio gets the key "7 true" or "7 false" depending on auto pause, so
  // switching it mounts a new player. A video has the key "7 false" either way and keeps playing.
  const isAudio = content.type === "audio";
  return (
    <PlayedContent
      // Audio restarts when auto pause is switched on or off.
      key={`${content.id} ${isAudio && isAutoPause}`}
      content={content}
      options={options}
      isAutoPause={isAutoPause}
      onBack={back}
      onEnd={onEnd ?? back}
    />
  );
};

interface PlayedContentProps {
  content: ContentType;
  options?: StartOptions;
  isAutoPause: boolean;
  onBack: () => void;
  /**
   * Required here, because the outer component has already filled in the default.
   */
  onEnd: () => void;
}

const PlayedContent = ({ content, options, isAutoPause, onBack, onEnd }: PlayedContentProps) => {
  const styles = useStyles(ContentPlayerStyles);
  const navigator = useAppNavigator();
  const isLesson = options?.isUseLesson ?? false;
  // An error leaves through `onBack`, not `onEnd`, so a failed playback isn't treated as a
  // finished one. In `ContentPlayer`, for example, it doesn't lead to the daily-goal page.
  const onError = useFailure((message: string) => {
    new ErrorManager(message).showToUser();
    onBack();
  });
  // May be undefined at first, which is why `useLookup` accepts a missing controller.
  const controller = usePlayback(
    () => new PlayerController(content, { isLesson, isUseAutoPause: isAutoPause, onEnd, onError }),
  );
  // Must stay above the early return, since hooks have to run in the same order on every render.
  const lookup = useLookup(controller, content.id);

  if (!controller) return <View style={styles.screen} />;
  const isAudio = controller.playType === "audio";
  return (
    <View style={styles.screen}>
      <View aria-hidden={lookup.isTooltipShown} style={styles.screen}>
        <PlayerHeader
          contentId={content.id}
          contentType={controller.playType}
          title={_("Listen and Repeat")}
          onBackPress={onBack}
          onSettingsPress={() =>
            void navigator.go(PAGES.PLAYER.SUBTITLES, { showAutoPause: isAudio })
          }
        />
        <PlayerCore
          content={content}
          controller={controller}
          isUseLesson={isLesson}
          areControlsDimmed={lookup.isTooltipShown}
          onNextPageCall={() => controller.onNextPageCall()}
          onPreviousPageCall={() => controller.onPrevPageCall()}
        >
          <PlayerPages controller={controller} hidePages={isLesson} onWordPress={lookup.press} />
        </PlayerCore>
      </View>
      <LookupMultipleDefinitionTooltip
        lookupManager={lookup.manager}
        stateListeners={lookup.listeners}
        tooltipPosition={
          isAudio ? WordLookupTooltipPosition.CENTERED : WordLookupTooltipPosition.TOP
        }
        useModal={false}
      />
    </View>
  );
};

/** Looks up tapped words. Playback is paused while their meanings are shown. */
function useLookup(controller: PlayerController | undefined, contentId: number) {
  const navigator = useAppNavigator();
  // Kept in state, so that the tooltip and the press handler work with the same manager on every
  // render.
  const [manager] = useState(() => new WordLookupManager(navigator));
  const [isTooltipShown, setIsTooltipShown] = useState(false);
  const navigation = useNavigation();
  // The link from the lookup to playback. The tooltip calls it as a listener, and it gets a new
  // identity when the controller changes, so that it doesn't act on an old one.
  const follow = useCallback(
    ({ showState }: WordLookupState) => {
      const isShown = showState !== WordLookupShowState.NONE;
      setIsTooltipShown(isShown);
      if (isShown) controller?.interrupt();
      else controller?.goOn();
    },
    [controller],
  );

  // Applies the current lookup state again when the learner returns to this page: playback stays
  // interrupted if the tooltip is still open, and goes on if it isn't. `addListener` returns the
  // function that unsubscribes, which serves as the cleanup of the effect.
  useEffect(
    () => navigation.addListener("focus", () => follow(manager.getCurrentState())),
    [navigation, manager, follow],
  );

  const press: OnWordPress = useCallback(
    async (tap) => {
      // Adds the ID of the played item to the tap, so that the manager knows where the word was
      // pressed.
      const isShown = await manager.onWordPressed({ ...tap, parentContentId: contentId });
      // If the manager answers false, playback is interrupted here rather than through `follow`.
      // It goes on when `follow` next sees the state `NONE`, such as when the page gets the focus
      // again.
      if (!isShown) controller?.interrupt();
      return isShown;
    },
    [controller, manager, contentId],
  );
  // The array is memoized, so the tooltip gets a new list of listeners only when `follow` changes.
  return { manager, isTooltipShown, press, listeners: useMemo(() => [follow], [follow]) };
}

const ContentPlayerStyles = createStyleSheet(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
}));
