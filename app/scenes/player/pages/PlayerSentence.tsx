import { Text, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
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
export const PlayerSentence = (props: PlayerSentenceProps) => {
  const { caption, displayOptions, highlightedDefinitionIDs } = props;
  const { words = [], translation } = caption;
  const styles = useStyles(PlayerSentenceStyles);
  const sentence = useStyles(SentenceStyles);
  const selection = useSelectedWord(props.onWordPress);
  const helper = LanguageFactory.getHelper();
  const isWithTranscription = helper.isWithTranscription();
  const isHieroglyphs = helper.isWithHieroglyph();
  const isReadingHidden = !isWithTranscription || displayOptions.hidePinyin;
  const wordStyle = {
    container: styles.wordContainer,
    word: isHieroglyphs ? styles.wordBigger : styles.word,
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
          <Text style={[sentence.translation, styles.translation]}>{translation}</Text>
        </View>
      )}
    </View>
  );
};

const WORD_SPACE = { S_0: 8, L_744: 12, XXL_1024: 16 };

const PlayerSentenceStyles = createStyleSheet(({ fonts }) => ({
  // Taps next to the words go to `PlayPauseGround` behind them.
  sentence: { pointerEvents: "box-none" },
  wordsContainer: { marginBottom: { S_0: 30, L_744: 38, XXL_1024: 48 }, pointerEvents: "box-none" },
  wordContainer: { marginRight: WORD_SPACE, marginBottom: { S_0: 10, L_744: 13, XXL_1024: 18 } },
  word: { fontSize: fonts.size.xxxxl },
  wordBigger: { fontSize: fonts.size.dxl },
  // On phones, the text would otherwise intercept taps.
  untouchable: { pointerEvents: "none" },
  translation: { fontSize: fonts.size.l },
}));
