import { memo, type ReactNode, useLayoutEffect } from "react";
import { Pressable, ScrollView, View } from "react-native";
import { PlayerSubtitleSettingsStore } from "@/core/stores/PlayerSubtitleSettingsStore";
import { QVSvgChevron } from "@/core/ui/icons/QVSvgChevron";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { AbstractPlayerController } from "@/player/control/AbstractPlayerController";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { useIsShortWindow } from "@/scenes/shared/hooks/useIsShortWindow";
import type { SentenceDisplayOptions } from "@/scenes/shared/sentence/SentenceWord";
import type { OnWordPress } from "@/scenes/shared/sentence/useSelectedWord";
import { PlayerSentence } from "./PlayerSentence";
import { PlayPauseGround } from "./PlayPauseGround";

interface PlayerPageProps {
  onPrevPress: () => void;
  onNextPress: () => void;
  /** One or more `CaptionSheet`s, of which only one is visible. */
  children: ReactNode;
}

/** A caption between two arrow buttons, which lead to the previous and the next caption. */
export const PlayerPage = ({ onPrevPress, onNextPress, children }: PlayerPageProps) => {
  const styles = useStyles(PlayerPageStyles);
  useFuriganaSwitch();
  return (
    <View style={styles.page}>
      <Arrow direction="left" onPress={onPrevPress} />
      <View style={styles.sheets}>{children}</View>
      <Arrow direction="right" onPress={onNextPress} />
    </View>
  );
};

/** Applies the app's general furigana setting to the player if the learner is learning Japanese. */
function useFuriganaSwitch(): void {
  useLayoutEffect(() => {
    if (!LanguageFactory.getHelper().isJapanese()) return;
    const hidePinyin = !SettingsFactory.displaySettings().isUseFurigana();
    PlayerSubtitleSettingsStore.getState().setSettings({ hidePinyin });
  }, []);
}

interface CaptionSheetProps {
  caption: CaptionType;
  controller: AbstractPlayerController;
  highlightedDefinitionIDs: readonly number[];
  highlightMeaning?: string;
  displayOptions: SentenceDisplayOptions;
  onWordPress: OnWordPress;
  /** Hidden captions are rendered in advance, so that they can be shown within one frame. */
  isHidden?: boolean;
}

export const CaptionSheet = memo(({ controller, isHidden, ...sentence }: CaptionSheetProps) => {
  const styles = useStyles(PlayerPageStyles);
  const isShort = useIsShortWindow();
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={[styles.sheet, isHidden && styles.hidden]}
      contentContainerStyle={[styles.content, isShort && styles.shortContent]}
    >
      <PlayPauseGround controller={controller} />
      <PlayerSentence {...sentence} />
    </ScrollView>
  );
});

const Arrow = ({ direction, onPress }: { direction: "left" | "right"; onPress: () => void }) => {
  const styles = useStyles(PlayerPageStyles);
  const { colors } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={direction === "left" ? _("Previous caption") : _("Next caption")}
      onPress={onPress}
      style={styles.arrow}
    >
      <QVSvgChevron direction={direction} size={30} color={colors.gray45Support} />
    </Pressable>
  );
};

const PADDING = { S_0: 20, L_744: 30, XXL_1024: 40 };

const PlayerPageStyles = createStyleSheet(() => ({
  page: { flex: 1, flexDirection: "row" },
  arrow: { width: 48, alignItems: "center", justifyContent: "center" },
  sheets: { flex: 1 },
  sheet: { flex: 1 },
  hidden: { display: "none" },
  content: {
    flexGrow: 1,
    paddingTop: PADDING,
    // Lets learners scroll the end of a long caption out from under the "Continue" button.
    paddingBottom: { S_0: 100, L_744: 110, XXL_1024: 130 },
    paddingHorizontal: { S_0: 4, L_744: 20 },
  },
  /** Smaller padding for short windows, where the translation would otherwise be out of sight. */
  shortContent: { paddingTop: 8, paddingHorizontal: 0 },
}));
