/*
 * Plays a single caption and leaves the choice of the next one to its parent. The controller is
 * created from the caption and the settings kept from the previous one. When playback ends or an
 * arrow is pressed, the controller's current state goes to `onMove`, and `CaptionsPlayer` then
 * mounts this component again with a new key. Word lookups interrupt the same controller while
 * their tooltip is open.
 */
import { useCallback, useMemo, useState } from "react";
import { useStore } from "zustand";
import { PlayerSubtitleSettingsStore } from "@/core/stores/PlayerSubtitleSettingsStore";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { ContentType } from "@/database/content/ContentType";
import { CaptionPlayerController, type KeptState } from "@/player/control/CaptionPlayerController";
import {
  WordLookupManager,
  WordLookupShowState,
  type WordLookupState,
} from "@/player/lookup/WordLookupManager";
import type { KeptRecordings } from "@/player/playback/KeptRecordings";
import { QuizCarouselDots } from "@/scenes/shared/carousel/QuizCarouselDots";
import { LookupMultipleDefinitionTooltip } from "@/scenes/shared/lookup/LookupMultipleDefinitionTooltip";
import { WordLookupTooltipPosition } from "@/scenes/shared/lookup/TooltipWithDefinitions";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import type { OnWordPress } from "@/scenes/shared/sentence/useSelectedWord";
import { PlayerCore } from "./PlayerCore";
import { CaptionSheet, PlayerPage } from "./pages/PlayerPage";
import { usePlayback } from "./usePlayback";

interface CaptionPlayerProps {
  caption: CaptionType;
  content: ContentType;
  /** The index of the caption among all captions to play, or -1 if it isn't one of them. */
  index: number;
  count: number;
  definitionId?: number;
  /** The speed and the repeat setting of the previous caption. */
  kept: KeptState;
  /**
   * Owned by the parent and shared by successive captions, so this component must not remove them.
   */
  recordings: KeptRecordings;
  /** Called with 1 to go to the next caption, or with -1 to go to the previous one. */
  onMove: (steps: number, kept: KeptState) => void;
  onError: (error: unknown) => void;
}

/** Plays one caption, with arrow buttons to the previous and the next caption. */
export const CaptionPlayer = (props: CaptionPlayerProps) => {
  const { caption, content, definitionId, kept, recordings, onError } = props;
  const settings = useStore(PlayerSubtitleSettingsStore, (store) => store.settings);
  // Memoized, so that the caption sheet gets the same array on each render. Without a definition,
  // nothing is highlighted.
  const highlighted = useMemo(() => (definitionId ? [definitionId] : []), [definitionId]);
  // Reads the state at the moment of the move, so a speed that the learner has changed during this
  // caption carries over to the next.
  const move = (from: CaptionPlayerController, steps: number) =>
    props.onMove(steps, from.state.getState());
  const controller = usePlayback(() => {
    // Uses `started` because `controller` isn't assigned yet while this function runs. `started`
    // itself is set only once the constructor has returned, so the controller must not call
    // `onEnd` from within its constructor.
    const onEnd = () => move(started, 1);
    const started = new CaptionPlayerController(content, caption, kept, recordings, {
      onEnd,
      onError,
    });
    return started;
  });
  // Called before the early return to keep the order of hooks stable, so the controller may still
  // be undefined here.
  const lookup = useLookup(controller);

  if (!controller) return null;
  return (
    <PlayerCore content={content} controller={controller}>
      <QuizCarouselDots count={props.count} index={props.index} />
      <PlayerPage onPrevPress={() => move(controller, -1)} onNextPress={() => move(controller, 1)}>
        <CaptionSheet
          caption={caption}
          controller={controller}
          highlightedDefinitionIDs={highlighted}
          displayOptions={settings}
          onWordPress={lookup.press}
        />
      </PlayerPage>
      <LookupMultipleDefinitionTooltip
        lookupManager={lookup.manager}
        stateListeners={lookup.listeners}
        tooltipPosition={
          controller.playType === "audio"
            ? WordLookupTooltipPosition.CENTERED
            : WordLookupTooltipPosition.TOP
        }
      />
    </PlayerCore>
  );
};

/** Looks up tapped words. Playback is paused while the tooltip with their meanings is open. */
function useLookup(controller?: CaptionPlayerController) {
  const navigator = useAppNavigator();
  const [manager] = useState(() => new WordLookupManager(navigator));
  const press: OnWordPress = useCallback((tap) => manager.onWordPressed(tap), [manager]);
  // Depends on the controller, so that a new one gets a new listener. Any state other than `NONE`
  // counts as an open tooltip.
  const follow = useCallback(
    ({ showState }: WordLookupState) => {
      if (showState === WordLookupShowState.NONE) controller?.goOn();
      else controller?.interrupt();
    },
    [controller],
  );
  // The memoized array changes only together with `follow`, which spares the tooltip new listeners
  // on every render.
  return { manager, press, listeners: useMemo(() => [follow], [follow]) };
}
