import { memo, useRef } from "react";
import {
  Pressable,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { StringHelper } from "@/core/helpers/StringHelper";
import type { PlayerSubtitleSettings } from "@/core/stores/PlayerSubtitleSettingsStore";
import { frameOf } from "@/core/ui/frameOf";
import { FittedText } from "@/core/ui/text/FittedText";
import { inLearntLanguage } from "@/core/ui/text/inLearntLanguage";
import { useStyles } from "@/core/ui/theme";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import type { WordType } from "@/database/words/WordType";
import { _ } from "@/i18n/_";
import { DecorationLine, WordDecorationStyle } from "./DecorationLine";
import { SentenceStyles } from "./SentenceStyles";

/** Which lines of a sentence are shown. */
export interface SentenceDisplayOptions
  extends Partial<Pick<PlayerSubtitleSettings, "hideWord" | "hidePinyin" | "hideTranslate">> {
  /** The transcription stands in place of the words. */
  pinyinOnly?: boolean;
}

export interface SentenceWordStyle {
  container?: StyleProp<ViewStyle>;
  word?: StyleProp<TextStyle>;
  pinyin?: StyleProp<TextStyle>;
  /** Only where words have different heights. */
  fixedWord?: StyleProp<TextStyle>;
}

interface SentenceWordProps {
  word: WordType;
  nextWord?: WordType;
  displayOptions: SentenceDisplayOptions;
  isHighlighted?: boolean;
  /** Tells screen readers what its colour says. */
  highlightMeaning?: string;
  /** The content teaches it. */
  isUnderlined?: boolean;
  /** Characters are written larger than letters. */
  isHieroglyphs?: boolean;
  isWithDifferentWordHeight?: boolean;
  isWithTranscription?: boolean;
  /** Leaves a gap, with its line, that can't be tapped. */
  isWordHidden?: boolean;
  selected?: boolean;
  style?: SentenceWordStyle;
  /** Gets the word's top edge on the screen, too. */
  onPress?: (word: WordType, pressYCoors: number) => void;
}

const titleOf = (word: WordType) => new TitlePreparator().getWordTitle(word);

/** Characters stand without spaces; their transcription needs them when it stands alone. */
function isNextClose({ word, nextWord, displayOptions }: SentenceWordProps) {
  const isSpaceNeeded =
    displayOptions.pinyinOnly && !StringHelper.isPunctuation(nextWord?.traditional ?? "");
  return new TitlePreparator().isNextClose(
    isSpaceNeeded ? { ...word, noSpace: 0 } : word,
    nextWord,
  );
}

function decorationOf({ isUnderlined, isHighlighted }: SentenceWordProps): WordDecorationStyle {
  if (isUnderlined) return WordDecorationStyle.SolidPrimary;
  return isHighlighted ? WordDecorationStyle.DottedPrimary : WordDecorationStyle.DottedDefault;
}

/** The lines that the word takes. */
function textsOf({ word, displayOptions, isWithTranscription }: SentenceWordProps, title: string) {
  const { hideWord, hidePinyin, pinyinOnly } = displayOptions;
  const reading = word.ignored ? "" : word.pinyin;
  // Punctuation has no reading, nor has "OK" in Chinese.
  if (pinyinOnly) return { onlyLine: reading || title };
  return {
    title: hideWord ? "" : title,
    reading: isWithTranscription && !hidePinyin ? reading : "",
  };
}

/** For screen readers, where it isn't the text: they would say a word and then its reading. */
function nameOf(texts: ReturnType<typeof textsOf>, meaning?: string | false) {
  const { onlyLine, title, reading } = texts;
  if (meaning) return `${onlyLine || title || reading}, ${meaning}`;
  return title && reading ? title : undefined;
}

/** One word of a sentence: it can be tapped, unless it is punctuation. */
export const SentenceWord = memo((props: SentenceWordProps) => {
  const { word, displayOptions, isHighlighted, isWordHidden, selected, style } = props;
  const { highlightMeaning } = props;
  const styles = useStyles(SentenceStyles);
  const box = useRef<View>(null);
  const title = titleOf(word);
  const isPunctuation = StringHelper.isPunctuation(title);
  const isBlank = displayOptions.hideWord && displayOptions.hidePinyin;
  const texts = textsOf(props, title);
  const state = [
    isWordHidden && styles.hidden,
    isHighlighted && styles.highlighted,
    selected && styles.selectedWordTitle,
  ];
  const wordStyle = [
    styles.word,
    props.isHieroglyphs && styles.wordBigger,
    props.isWithDifferentWordHeight && style?.fixedWord,
    style?.word,
    state,
  ];

  const content = (
    <DecorationLine decorationStyle={decorationOf(props)} isShowDecoration={!isPunctuation}>
      {selected && <View style={styles.selectedWordBackground} />}
      {!!texts.onlyLine && <WordLine text={texts.onlyLine} style={[styles.pinyinOnly, state]} />}
      {!!texts.title && <WordLine text={texts.title} style={wordStyle} />}
      {!!texts.reading && (
        <WordLine text={texts.reading} style={[styles.pinyin, style?.pinyin, state]} />
      )}
    </DecorationLine>
  );
  const boxStyle = [
    styles.wordContainer,
    style?.container,
    isNextClose(props) && styles.noSpace,
    isPunctuation ? styles.punctuation : mayShrink(title) && styles.shrunk,
  ];
  if (isWordHidden) {
    return (
      <View accessible role="img" aria-label={_("Missing word")} style={boxStyle}>
        {content}
      </View>
    );
  }
  if (isPunctuation || isBlank || !props.onPress) return <View style={boxStyle}>{content}</View>;
  return (
    <Pressable
      {...inLearntLanguage()}
      ref={box}
      role="button"
      aria-label={nameOf(texts, isHighlighted && highlightMeaning)}
      hitSlop={HIT_SLOP}
      onPress={() => box.current && props.onPress?.(word, frameOf(box.current).y)}
      style={boxStyle}
    >
      {content}
    </Pressable>
  );
});

/** Longer words, or as many characters, may be too wide beside a picture on a small phone. */
const LONGEST_SURE = { letters: 10, characters: 4 };
const HAS_CHARACTERS = /[\u1100-\uffef]/;

const mayShrink = (text: string) =>
  text.length > LONGEST_SURE[HAS_CHARACTERS.test(text) ? "characters" : "letters"];

/** Only a word that may be too wide is measured: that takes longer than to draw it. */
const WordLine = (props: { text: string; style: StyleProp<TextStyle> }) => {
  if (mayShrink(props.text)) return <FittedText {...props} />;
  return (
    <Text numberOfLines={1} style={props.style}>
      {props.text}
    </Text>
  );
};

/** Words stand close together: half of the room between them belongs to each. */
const HIT_SLOP = { top: 8, bottom: 8, left: 4, right: 4 };
