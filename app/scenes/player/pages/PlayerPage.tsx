import { memo, type ReactNode, useLayoutEffect } from "react";
import { Pressable, ScrollView, useWindowDimensions, View } from "react-native";
import { PlayerSubtitleSettingsStore } from "@/core/stores/PlayerSubtitleSettingsStore";
import { QVSvgChevron } from "@/core/ui/icons/QVSvgChevron";
import {
  breakpointOf,
  createStyleSheet,
  Shrinkage,
  SizeClass,
  useStyles,
  useTheme,
} from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import type { AbstractPlayerController } from "@/player/control/AbstractPlayerController";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import type { SentenceDisplayOptions } from "@/scenes/shared/sentence/SentenceWord";
import type { OnWordPress } from "@/scenes/shared/sentence/useSelectedWord";
import { PlayerSentence } from "./PlayerSentence";
import { PlayPauseGround } from "./PlayPauseGround";
import { useFittedSheet } from "./useFittedSheet";

interface PlayerPageProps {
  onPrevPress: () => void;
  onNextPress: () => void;
  /** One or more `CaptionSheet`s, of which only one is visible. */
  children: ReactNode;
  /** Shown below the caption. */
  footer?: ReactNode;
}

/** A caption between two arrow buttons, which lead to the previous and the next caption. */
export const PlayerPage = ({ onPrevPress, onNextPress, children, footer }: PlayerPageProps) => {
  const styles = useStyles(PlayerPageStyles);
  const sizeClass = useSizeClass();
  useFuriganaSwitch();
  return (
    <SizeClass value={sizeClass}>
      <View style={styles.page}>
        <Arrow direction="left" onPress={onPrevPress} />
        <View style={styles.middle}>
          <View style={styles.sheets}>{children}</View>
          {footer}
        </View>
        <Arrow direction="right" onPress={onNextPress} />
      </View>
    </SizeClass>
  );
};

/** The shorter side of the smallest tablets. */
const TABLET = 600;

/**
 * Phones have the same size class in landscape as in portrait. With the larger letters of a wide
 * window, few captions would fit.
 */
function useSizeClass() {
  const { width, height } = useWindowDimensions();
  const shorter = Math.min(width, height);
  return breakpointOf(shorter < TABLET ? shorter : width);
}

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
  const { sheet, fit, isFitted, shrinkage } = useFittedSheet(sentence.displayOptions);
  return (
    <ScrollView
      ref={sheet}
      onLayout={fit}
      showsVerticalScrollIndicator={false}
      style={[styles.sheet, isHidden && (isFitted ? styles.hidden : styles.unfitted)]}
      contentContainerStyle={styles.content}
    >
      <PlayPauseGround controller={controller} />
      <Shrinkage value={shrinkage}>
        <PlayerSentence {...sentence} />
      </Shrinkage>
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

const PlayerPageStyles = createStyleSheet(() => ({
  page: { flex: 1, flexDirection: "row" },
  arrow: { width: 48, alignItems: "center", justifyContent: "center" },
  /** In front of the arrows, because the footer reaches over them on narrow phones. */
  middle: { flex: 1, zIndex: 1 },
  /** The footer only gets its full height if at least this much is left for the caption. */
  sheets: { flexGrow: 1, flexShrink: 1, flexBasis: 300 },
  sheet: { flex: 1 },
  hidden: { display: "none" },
  /** Invisible, but laid out like the visible caption, so that it can be measured. */
  unfitted: { position: "absolute", inset: 0, opacity: 0, pointerEvents: "none" },
  content: { flexGrow: 1 },
}));
