import { useMemo } from "react";
import { Text, View } from "react-native";
import { inLearntLanguage } from "@/core/ui/text/inLearntLanguage";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { getSpeechData } from "@/player/speech/getSpeechData";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { Speaker } from "@/scenes/shared/speaker/Speaker";

interface DefinitionSimpleCardProps {
  definition: DefinitionType;
  isShowTranslation: boolean;
  /** Whether the word is spoken when the card appears. */
  isSpeakImmediately: boolean;
  onWordPressed: () => void;
}

const WRITTEN = 6;
const TRANSCRIBED = 1;

/** Shows the word that the learner has to say, in the written form or as a transcription. */
export const DefinitionSimpleCard = (props: DefinitionSimpleCardProps) => {
  const { definition, isShowTranslation, isSpeakImmediately, onWordPressed } = props;
  const styles = useStyles(DefinitionSimpleCardStyles);
  const speech = useMemo(() => getSpeechData(definition), [definition]);
  const { useDefaultQuestions, usePinyinQuestions } = SettingsFactory.quizSettings().getSettings();
  const titles = new TitlePreparator();
  const language = LanguageFactory.getHelper();
  const isShowPinyin = useDefaultQuestions && usePinyinQuestions && language.isWithTranscription();
  const info = titles.getDefinitionInfo(definition);
  return (
    <View style={styles.card}>
      <View style={styles.titleLine}>
        <Speaker data={speech} isSpeakImmediately={isSpeakImmediately} />
        <Text
          {...inLearntLanguage()}
          role="button"
          onPress={onWordPressed}
          style={[styles.title, language.isWithHieroglyph() && styles.characters]}
        >
          {titles.getDefinitionTitle(definition, useDefaultQuestions ? WRITTEN : TRANSCRIBED)}
        </Text>
      </View>
      {isShowPinyin && !!definition.pinyin && <Text style={styles.text}>{definition.pinyin}</Text>}
      {isShowTranslation && (
        <Text style={styles.text}>
          {!!info && <Text style={styles.info}>{info} </Text>}
          {definition.translation}
        </Text>
      )}
    </View>
  );
};

const DefinitionSimpleCardStyles = createStyleSheet(({ colors, fonts }) => ({
  card: { alignItems: "center", gap: 6, padding: { XS: 6, S_0: 16 } },
  titleLine: { maxWidth: "100%", flexDirection: "row", alignItems: "center" },
  title: {
    flexShrink: 1,
    paddingVertical: 8,
    color: colors.text,
    fontSize: fonts.size.xxxxl,
    fontWeight: fonts.weight.semiBold,
  },
  characters: { fontSize: fonts.size.dxl },
  text: { color: colors.text, fontSize: fonts.size.xl, textAlign: "center" },
  info: { color: colors.textSecondary },
}));
