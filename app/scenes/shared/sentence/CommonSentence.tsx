import { Text, View } from "react-native";
import { useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { ExampleType } from "@/database/definitions/DefinitionType";
import type { WordType } from "@/database/words/WordType";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { SentenceStyles } from "./SentenceStyles";
import type { SentenceWordStyle } from "./SentenceWord";
import { SentenceWords } from "./SentenceWords";

interface CommonSentenceProps {
  sentence: ExampleType | CaptionType;
  highlightedDefinitionIDs?: readonly number[];
  /** Draws a solid line under the words that the item teaches. */
  isUnderlineFeatured?: boolean;
  onWordPress?: (word: WordType, pressYCoors: number) => void;
  selectedWordId?: number;
  style?: SentenceWordStyle;
}

/** Whether sentences show the transcription of their words. For Japanese, this is a setting. */
export function isWithTranscription(): boolean {
  const language = LanguageFactory.getHelper();
  if (language.isJapanese()) return SettingsFactory.displaySettings().isUseFurigana();
  return language.isWithTranscription();
}

/** An example sentence or a caption, with its translation. */
export const CommonSentence = ({ sentence, ...words }: CommonSentenceProps) => {
  const styles = useStyles(SentenceStyles);
  return (
    <View>
      <View style={styles.wordsContainer}>
        <SentenceWords
          words={sentence.words ?? []}
          isWithTranscription={isWithTranscription()}
          {...words}
        />
      </View>
      {!!sentence.translation && <Text style={styles.translation}>{sentence.translation}</Text>}
    </View>
  );
};
