import { useEffect } from "react";
import { useStore } from "zustand";
import { LogTag } from "@/core/shared/LogTag";
import { PlayerSubtitleSettingsStore } from "@/core/stores/PlayerSubtitleSettingsStore";
import { VocabAddedStore } from "@/core/stores/VocabAddedStore";
import { RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { PlayerController } from "@/player/control/PlayerController";
import { displaySettings } from "@/preferences/plainSettings";
import { FailureMessage } from "../../shared/loading/PageMessage";
import { useLoaded } from "../../shared/loading/useLoaded";
import { PlayerPage } from "./PlayerPage";
import { PlayerPageSkeleton } from "./PlayerPageSkeleton";
import type { OnWordPress } from "./PlayerSentence";
import { PlayPauseGround } from "./PlayPauseGround";

interface PlayerPagesProps {
  controller: PlayerController;
  /** A lesson has no captions. */
  hidePages?: boolean;
  onWordPress: OnWordPress;
}

/** The captions of a content, one at a time, in step with what is heard. */
export const PlayerPages = ({ controller, hidePages = false, onWordPress }: PlayerPagesProps) => {
  const loadCaptions = async () => (hidePages ? [] : controller.loadCaptions());
  const captions = useLoaded(loadCaptions, [controller], LogTag.PLAYER);

  if (captions.failure)
    return (
      <FailureMessage failure={_("Error downloading caption data")} reload={captions.reload} />
    );
  if (!captions.value) return <PlayerPageSkeleton />;
  if (captions.value.length > 0)
    return (
      <CaptionPages controller={controller} captions={captions.value} onWordPress={onWordPress} />
    );
  return <PlayPauseGround controller={controller} />;
};

interface CaptionPagesProps extends Omit<PlayerPagesProps, "hidePages"> {
  captions: readonly CaptionType[];
}

const NO_IDS: number[] = [];

const CaptionPages = ({ controller, captions, onWordPress }: CaptionPagesProps) => {
  const styles = useStyles(PlayerPagesStyles);
  const settings = useStore(PlayerSubtitleSettingsStore, (store) => store.settings);
  const added = useStore(VocabAddedStore, ({ vocabData }) => vocabData);
  const page = useStore(controller.state, (state) => state.page);
  const isAutoPaused = useStore(controller.state, (state) => state.isAutoPaused);
  const loadHighlighted = () => controller.loadHighlightedDefinitionIDs();
  const { value: highlighted } = useLoaded(loadHighlighted, [added], LogTag.PLAYER);
  useFuriganaSwitch();

  return (
    <>
      <PlayerPage
        caption={captions[page]}
        highlightedDefinitionIDs={highlighted ?? NO_IDS}
        sentencesDisplayOptions={settings}
        controller={controller}
        onPrevPress={() => controller.onPrevPageCall()}
        onNextPress={() => controller.onNextPageCall()}
        onWordPress={onWordPress}
      />
      {isAutoPaused && (
        <RoundedButton
          title={_("Continue")}
          onPress={() => controller.play()}
          style={styles.button}
        />
      )}
    </>
  );
};

/** Other pages know the switch for readings by the language's own name. */
function useFuriganaSwitch(): void {
  useEffect(() => {
    if (!LanguageFactory.getHelper().isJapanese()) return;
    const hidePinyin = !displaySettings().isUseFurigana();
    PlayerSubtitleSettingsStore.getState().setSettings({ hidePinyin });
  }, []);
}

const PlayerPagesStyles = createStyleSheet(() => ({
  button: {
    alignSelf: "center",
    width: "90%",
    maxWidth: { S_0: 280, L_744: 310, XXL_1024: 380 },
    marginBottom: { S_0: 20, L_744: 30, XXL_1024: 50 },
  },
}));
