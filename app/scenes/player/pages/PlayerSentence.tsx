import { memo, useContext } from "react";
import { Text, View } from "react-native";
import { createStyleSheet, Shrinkage, useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { SentenceStyles } from "@/scenes/shared/sentence/SentenceStyles";
import type { SentenceDisplayOptions } from "@/scenes/shared/sentence/SentenceWord";
import { SentenceWords } from "@/scenes/shared/sentence/SentenceWords";
import { type OnWordPress, useSelectedWord } from "@/scenes/shared/sentence/useSelectedWord";

interface PlayerSentenceProps {
  caption: CaptionType;
  displayOptions: SentenceDisplayOptions;
  highlightedDefinitionIDs: readonly number[];
  highlightMeaning?: string;
  onWordPress: OnWordPress;
}

/** A caption in large letters, with its translation. */
export const PlayerSentence = memo((props: PlayerSentenceProps) => {
  const { caption, displayOptions, highlightedDefinitionIDs } = props;
  const { words = [], translation } = caption;
  const styles = useStyles(PlayerSentenceStyles);
  const sentence = useStyles(SentenceStyles);
  const selection = useSelectedWord(props.onWordPress);
  const helper = LanguageFactory.getHelper();
  const isWithTranscription = helper.isWithTranscription();
  const isHieroglyphs = helper.isWithHieroglyph();
  const isReadingHidden = !isWithTranscription || displayOptions.hidePinyin;
  // The smaller the caption has to be, the less it grows with the system's font size.
  const shrinkage = useContext(Shrinkage);
  const largestScale = shrinkage > 0 ? 2 - shrinkage : undefined;
  const wordStyle = {
    container: styles.wordContainer,
    word: isHieroglyphs ? styles.wordBigger : styles.word,
    largestScale,
  };

  return (
    <View style={styles.sentence}>
      {!(displayOptions.hideWord && isReadingHidden) && (
        <View style={[sentence.wordsContainer, styles.wordsContainer]}>
          <SentenceWords
            words={words}
            displayOptions={displayOptions}
            highlightedDefinitionIDs={highlightedDefinitionIDs}
            highlightMeaning={props.highlightMeaning}
            isUnderlineFeatured
            style={wordStyle}
            {...selection}
          />
        </View>
      )}
      {!!translation && !displayOptions.hideTranslate && (
        <View style={styles.untouchable}>
          <Text
            maxFontSizeMultiplier={largestScale}
            style={[sentence.translation, styles.translation]}
          >
            {translation}
          </Text>
        </View>
      )}
    </View>
  );
});

const WORD_SPACE = { XS: 4, S_0: 8, L_744: 12, XXL_1024: 16 };

const PlayerSentenceStyles = createStyleSheet(({ fonts }) => ({
  sentence: {
    paddingTop: { XS: 4, S_0: 20, L_744: 30, XXL_1024: 40 },
    // Only a caption that has been made smaller needs a gap: it may reach the end of its room.
    paddingBottom: { XS: 12, S_0: 0 },
    paddingHorizontal: { XS: 0, S_0: 4, L_744: 20 },
    // Taps next to the words go to `PlayPauseGround` behind them.
    pointerEvents: "box-none",
  },
  wordsContainer: {
    marginBottom: { XS: 4, S_0: 30, L_744: 38, XXL_1024: 48 },
    pointerEvents: "box-none",
  },
  wordContainer: {
    marginRight: WORD_SPACE,
    marginBottom: { XS: 4, S_0: 10, L_744: 13, XXL_1024: 18 },
  },
  word: { fontSize: { XS: 18, ...fonts.size.xxxxl } },
  wordBigger: { fontSize: { XS: 20, ...fonts.size.dxl } },
  // On phones, the text would otherwise intercept taps.
  untouchable: { pointerEvents: "none" },
  translation: { fontSize: fonts.size.l },
}));
