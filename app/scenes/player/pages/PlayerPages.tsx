import { useEffect, useState } from "react";
import { View } from "react-native";
import { useStore } from "zustand";
import { LogTag } from "@/core/shared/LogTag";
import { PlayerSubtitleSettingsStore } from "@/core/stores/PlayerSubtitleSettingsStore";
import { VocabAddedStore } from "@/core/stores/VocabAddedStore";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { attachWords } from "@/database/captions/CaptionsFetcher";
import type { CaptionType } from "@/database/captions/CaptionType";
import { WordsFetcher } from "@/database/words/WordsFetcher";
import { _ } from "@/i18n/_";
import { timers } from "@/platform/timers";
import type { PlayerController } from "@/player/control/PlayerController";
import { DelayRender } from "@/scenes/shared/loading/DelayRender";
import { FailureMessage } from "@/scenes/shared/loading/PageMessage";
import { useLoaded } from "@/scenes/shared/loading/useLoaded";
import type { OnWordPress } from "@/scenes/shared/sentence/useSelectedWord";
import { CaptionSheet, PlayerPage } from "./PlayerPage";
import { PlayerPageSkeleton } from "./PlayerPageSkeleton";
import { PlayPauseGround } from "./PlayPauseGround";

interface PlayerPagesProps {
  controller: PlayerController;
  /** For lessons, which have no captions. */
  hidePages?: boolean;
  onWordPress: OnWordPress;
}

/** Shows the captions of an item one at a time, in sync with the playback. */
export const PlayerPages = ({ controller, hidePages = false, onWordPress }: PlayerPagesProps) => {
  const loadCaptions = async () => (hidePages ? [] : controller.loadCaptions());
  const captions = useLoaded(loadCaptions, [controller], LogTag.PLAYER);

  if (captions.failure && !captions.isLoading) return <CaptionsFailure reload={captions.reload} />;
  if (!captions.value) return <LateCaption />;
  if (captions.value.length > 0)
    return (
      <CaptionPages controller={controller} captions={captions.value} onWordPress={onWordPress} />
    );
  return <PlayPauseGround controller={controller} />;
};

const LateCaption = () => (
  <DelayRender>
    <PlayerPageSkeleton />
  </DelayRender>
);

const CaptionsFailure = ({ reload }: { reload: () => void }) => (
  <FailureMessage failure={_("Error downloading caption data")} reload={reload} />
);

interface CaptionPagesProps extends Omit<PlayerPagesProps, "hidePages"> {
  captions: readonly CaptionType[];
}

const NO_IDS: number[] = [];

const CaptionPages = ({ controller, captions, onWordPress }: CaptionPagesProps) => {
  const settings = useStore(PlayerSubtitleSettingsStore, (store) => store.settings);
  const added = useStore(VocabAddedStore, ({ vocabData }) => vocabData);
  const page = useStore(controller.state, (state) => state.page);
  const loadHighlighted = () => controller.loadHighlightedDefinitionIDs();
  const { value: highlighted } = useLoaded(loadHighlighted, [added], LogTag.PLAYER);
  const { value: complete, failure, reload } = useCompleteCaptions(captions, page);
  const sheets = useSheets(captions, page);

  if (!complete)
    return failure === undefined ? <LateCaption /> : <CaptionsFailure reload={reload} />;
  return (
    <PlayerPage
      onPrevPress={() => controller.onPrevPageCall()}
      onNextPress={() => controller.onNextPageCall()}
      footer={controller.isAutoPauseUsed && <ContinueFooter controller={controller} />}
    >
      {sheets.map((caption) => (
        <CaptionSheet
          key={caption.id}
          caption={complete.get(caption.id) ?? caption}
          isHidden={caption !== captions[page]}
          controller={controller}
          highlightedDefinitionIDs={highlighted ?? NO_IDS}
          highlightMeaning={_("Added")}
          displayOptions={settings}
          onWordPress={onWordPress}
        />
      ))}
    </PlayerPage>
  );
};

/** Always takes up room, so that nothing moves when the button appears or disappears. */
const ContinueFooter = ({ controller }: Pick<PlayerPagesProps, "controller">) => {
  const styles = useStyles(PlayerPagesStyles);
  const isAutoPaused = useStore(controller.state, (state) => state.isAutoPaused);
  return (
    <View style={styles.footer}>
      <PlayPauseGround controller={controller} />
      {isAutoPaused && (
        <RoundedButton
          title={_("Continue")}
          onPress={() => controller.play()}
          style={styles.button}
        />
      )}
    </View>
  );
};

/**
 * In milliseconds. The neighboring pages are rendered after this time, when the new caption is
 * already visible.
 */
const SETTLING_TIME = 100;

/**
 * Returns the captions to render: the current one, and hidden ones around it. They are rendered in
 * advance, because rendering a caption when it is needed would take too long.
 */
function useSheets(captions: readonly CaptionType[], page: number): CaptionType[] {
  const [middle, setMiddle] = useState<number>();
  useEffect(() => {
    const timer = timers.after(SETTLING_TIME, () => setMiddle(page));
    return () => timers.cancel(timer);
  }, [page]);
  const neighbours = middle === undefined ? [] : [middle - 1, middle, middle + 1, middle + 2];
  const places = new Set([...neighbours, page].sort((a, b) => a - b));
  return [...places].flatMap((place) => captions[place] ?? []);
}

const PAGES_AT_A_TIME = 10;

/**
 * Loads the words of the captions around the current one in advance. The result contains the
 * captions by ID.
 */
function useCompleteCaptions(captions: readonly CaptionType[], page: number) {
  // Keeps the same objects, so that captions that are already shown don't re-render.
  const [known] = useState(() => new Map<number, CaptionType>());
  const part = Math.floor(page / PAGES_AT_A_TIME);
  const load = async () => {
    const start = Math.max((part - 1) * PAGES_AT_A_TIME, 0);
    const near = captions.slice(start, (part + 2) * PAGES_AT_A_TIME);
    const missing = near.filter(({ id }) => !known.has(id)).map((caption) => ({ ...caption }));
    for (const caption of await attachWords(missing, new WordsFetcher()))
      known.set(caption.id, caption);
    return new Map(known);
  };
  return useLoaded(load, [captions, part], LogTag.PLAYER);
}

const PlayerPagesStyles = createStyleSheet(() => ({
  /** High enough for the button and a gap below it. Shrinks with both in low windows. */
  footer: {
    flexBasis: { S_0: 80, L_744: 94, XXL_1024: 128 },
    flexShrink: 1000,
    minHeight: 52,
    alignItems: "center",
    paddingBottom: 8,
  },
  button: { flexShrink: 1, width: { S_0: 280, L_744: 310, XXL_1024: 380 } },
}));
