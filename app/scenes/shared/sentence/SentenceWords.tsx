import { View } from "react-native";
import { StringHelper } from "@/core/helpers/StringHelper";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import type { WordType } from "@/database/words/WordType";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { type SentenceDisplayOptions, SentenceWord, type SentenceWordStyle } from "./SentenceWord";

interface SentenceWordsProps {
  words: readonly WordType[];
  displayOptions?: SentenceDisplayOptions;
  isWithTranscription?: boolean;
  highlightedDefinitionIDs?: readonly number[];
  highlightMeaning?: string;
  /** Draws a solid line under the words that the item teaches. */
  isUnderlineFeatured?: boolean;
  /** The word that the learner has to find. An underlined gap is shown instead. */
  blankDefinitionId?: number;
  selectedWordId?: number;
  onWordPress?: (word: WordType, pressYCoors: number) => void;
  style?: SentenceWordStyle;
}

const ALL_LINES: SentenceDisplayOptions = {};

/** Renders the words of a sentence. The parent must be a row with `flexWrap`. */
export const SentenceWords = (props: SentenceWordsProps) => {
  const { words, displayOptions = ALL_LINES, highlightedDefinitionIDs = [] } = props;
  const styles = useStyles(SentenceWordsStyles);
  const language = LanguageFactory.getHelper();
  const isHieroglyphs = language.isWithHieroglyph();
  const isBlank = ({ definitionId }: WordType) =>
    Boolean(definitionId) && definitionId === props.blankDefinitionId;

  return groupsOf(words).map((group) => (
    <View key={group[0]?.word.wordId} style={styles.group}>
      {group.map(({ word, next }) => (
        <SentenceWord
          key={word.wordId}
          word={word}
          nextWord={next}
          displayOptions={displayOptions}
          isHieroglyphs={isHieroglyphs}
          isWithDifferentWordHeight={isHieroglyphs}
          isWithTranscription={props.isWithTranscription ?? language.isWithTranscription()}
          isHighlighted={highlightedDefinitionIDs.includes(word.definitionId ?? 0)}
          highlightMeaning={props.highlightMeaning}
          isUnderlined={isBlank(word) || (props.isUnderlineFeatured && Boolean(word.featured))}
          isWordHidden={isBlank(word)}
          selected={word.id === props.selectedWordId}
          onPress={props.onWordPress}
          style={props.style}
        />
      ))}
    </View>
  ));
};

/**
 * Groups the words that must stay on one line, so that no line begins with a full stop, ends with
 * an opening bracket, or splits "l'ami".
 */
function groupsOf(words: readonly WordType[]): { word: WordType; next?: WordType }[][] {
  const titles = new TitlePreparator();
  // Chinese and Japanese have no spaces between words, so a line may end after any word.
  const areWordsApart = !LanguageFactory.getHelper().isWithTranscription();
  const groups: { word: WordType; next?: WordType }[][] = [];
  let isTied = false;
  words.forEach((word, index) => {
    const title = titles.getWordTitle(word);
    const isNextTied =
      titles.isOpening(word, words[index - 1]) || (areWordsApart && Boolean(word.noSpace));
    const belongsToLast = isTied || (StringHelper.isPunctuation(title) && !isNextTied);
    const item = { word, next: words[index + 1] };
    if (belongsToLast && groups.length > 0) groups.at(-1)?.push(item);
    else groups.push([item]);
    isTied = isNextTied;
  });
  return groups;
}

const SentenceWordsStyles = createStyleSheet(() => ({
  group: { maxWidth: "100%", flexDirection: "row", pointerEvents: "box-none" },
}));
