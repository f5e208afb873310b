import { memo, useRef } from "react";
import {
  type Insets,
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
import type { FittedTextProps } from "@/core/ui/text/FittedTextProps";
import { inLearntLanguage } from "@/core/ui/text/inLearntLanguage";
import { useStyles } from "@/core/ui/theme";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import type { WordType } from "@/database/words/WordType";
import { _ } from "@/i18n/_";
import { DecorationLine, WordDecorationStyle } from "./DecorationLine";
import { SentenceStyles } from "./SentenceStyles";

/** Which parts of a sentence are shown: words, transcription and translation. */
export interface SentenceDisplayOptions
  extends Partial<Pick<PlayerSubtitleSettings, "hideWord" | "hidePinyin" | "hideTranslate">> {
  /** Shows the transcription instead of the words. */
  pinyinOnly?: boolean;
}

export interface SentenceWordStyle {
  container?: StyleProp<ViewStyle>;
  word?: StyleProp<TextStyle>;
  pinyin?: StyleProp<TextStyle>;
  /** Only applied if `isWithDifferentWordHeight` is true. */
  fixedWord?: StyleProp<TextStyle>;
  /** How much the texts may grow with the system's font size. By default, there is no limit. */
  largestScale?: number;
}

interface SentenceWordProps {
  word: WordType;
  nextWord?: WordType;
  displayOptions: SentenceDisplayOptions;
  isHighlighted?: boolean;
  /** What the color of a highlighted word means, for screen readers. For example, "Added". */
  highlightMeaning?: string;
  /** Draws a solid line under the word instead of a dotted one. */
  isUnderlined?: boolean;
  /** Uses a larger font, for languages that are written in characters. */
  isHieroglyphs?: boolean;
  isWithDifferentWordHeight?: boolean;
  isWithTranscription?: boolean;
  /** Shows an underlined gap instead of the word. It can't be tapped. */
  isWordHidden?: boolean;
  selected?: boolean;
  style?: SentenceWordStyle;
  /** `pressYCoors` is the word's top edge in the window. */
  onPress?: (word: WordType, pressYCoors: number) => void;
}

const titleOf = (word: WordType) => new TitlePreparator().getWordTitle(word);

/**
 * Whether there is no space after the word. Characters are written without spaces, but a
 * transcription needs them if it is shown alone.
 */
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

/** The texts that are shown for the word, each on a line of its own. */
function textsOf({ word, displayOptions, isWithTranscription }: SentenceWordProps, title: string) {
  const { hideWord, hidePinyin, pinyinOnly } = displayOptions;
  const reading = word.ignored ? "" : word.pinyin;
  // Punctuation and words such as "OK" have no transcription, so show the word itself.
  if (pinyinOnly) return { onlyLine: reading || title };
  return {
    title: hideWord ? "" : title,
    reading: isWithTranscription && !hidePinyin ? reading : "",
  };
}

/**
 * The label for screen readers. It leaves out the transcription, so that they don't say the word
 * twice. Undefined if they can simply read the visible text.
 */
function nameOf(texts: ReturnType<typeof textsOf>, meaning?: string | false) {
  const { onlyLine, title, reading } = texts;
  if (meaning) return `${onlyLine || title || reading}, ${meaning}`;
  return title && reading ? title : undefined;
}

/** One word of a sentence. With `onPress`, it can be tapped, unless it is punctuation or hidden. */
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

  const largestScale = style?.largestScale;
  const content = (
    <DecorationLine decorationStyle={decorationOf(props)} isShowDecoration={!isPunctuation}>
      {selected && <View style={styles.selectedWordBackground} />}
      {!!texts.onlyLine && (
        <WordLine
          text={texts.onlyLine}
          largestScale={largestScale}
          style={[styles.pinyinOnly, state]}
        />
      )}
      {!!texts.title && (
        <WordLine text={texts.title} largestScale={largestScale} style={wordStyle} />
      )}
      {!!texts.reading && (
        <WordLine
          text={texts.reading}
          largestScale={largestScale}
          style={[styles.pinyin, style?.pinyin, state]}
        />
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
      hitSlop={styles.touchArea as Insets}
      onPress={() => box.current && props.onPress?.(word, frameOf(box.current).y)}
      style={boxStyle}
    >
      {content}
    </Pressable>
  );
});

/** Words up to these lengths always fit next to a picture on a small phone. */
const LONGEST_SURE = { letters: 10, characters: 4 };
const HAS_CHARACTERS = /[\u1100-\uffef]/;

const mayShrink = (text: string) =>
  text.length > LONGEST_SURE[HAS_CHARACTERS.test(text) ? "characters" : "letters"];

/**
 * One line of text, which shrinks if it is too wide. Only words that may be too wide are measured,
 * because measuring is slower than rendering.
 */
const WordLine = (props: Pick<FittedTextProps, "text" | "style" | "largestScale">) => {
  if (mayShrink(props.text)) return <FittedText {...props} />;
  return (
    <Text numberOfLines={1} maxFontSizeMultiplier={props.largestScale} style={props.style}>
      {props.text}
    </Text>
  );
};
