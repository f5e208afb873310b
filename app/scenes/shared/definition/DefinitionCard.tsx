import { useMemo, useState } from "react";
import { LayoutAnimation, type StyleProp, Text, type TextStyle, View } from "react-native";
import { inLearntLanguage } from "@/core/ui/text/inLearntLanguage";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { DefinitionType } from "@/database/definitions/DefinitionType";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { getSpeechData } from "@/player/speech/getSpeechData";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { Speaker } from "../speaker/Speaker";
import { DefinitionPoster } from "./DefinitionPoster";

interface DefinitionCardProps {
  definition: DefinitionType;
  /** Makes the meaning and the grammar tip invisible, but keeps their space. */
  isHideAdditional?: boolean;
  isShowPoster?: boolean;
  styleDescriptionLine?: StyleProp<TextStyle>;
}

/** Shows a word with its pronunciation and meaning. */
export const DefinitionCard = (props: DefinitionCardProps) => {
  const { definition, isHideAdditional, isShowPoster, styleDescriptionLine } = props;
  const styles = useStyles(DefinitionCardStyles);
  const language = LanguageFactory.getHelper();
  const titles = new TitlePreparator();
  const speech = useMemo(() => getSpeechData(definition), [definition]);
  const title = titles.getDefinitionTitle(definition);
  const info = titles.getDefinitionInfo(definition, false);

  return (
    <View style={styles.card}>
      {language.isWithHieroglyph() && (
        <Text {...inLearntLanguage()} role="heading" style={styles.characters}>
          {title}
        </Text>
      )}
      <View style={styles.titleLine}>
        <Speaker
          data={speech}
          isSpeakImmediately={SettingsFactory.soundSettings().getIsAutoplayEnabled()}
        />
        {language.isWithTranscription() && (
          <Text {...inLearntLanguage()} style={styles.title}>
            {definition.pinyin}
          </Text>
        )}
        {!language.isWithHieroglyph() && (
          <Text {...inLearntLanguage()} role="heading" style={styles.title}>
            {title}
          </Text>
        )}
      </View>
      <Text
        aria-hidden={isHideAdditional}
        style={[styles.description, styleDescriptionLine, isHideAdditional && styles.hidden]}
      >
        {!!info && <Text style={styles.info}>{info} </Text>}
        {definition.translation}
      </Text>
      {isShowPoster && <DefinitionPoster definitionId={definition.id} style={styles.poster} />}
      {!!definition.extra && (
        <View aria-hidden={isHideAdditional} style={isHideAdditional && styles.hidden}>
          <GrammarTip key={definition.id} text={definition.extra} style={styleDescriptionLine} />
        </View>
      )}
    </View>
  );
};

const GrammarTip = ({ text, style }: { text: string; style: StyleProp<TextStyle> }) => {
  const styles = useStyles(DefinitionCardStyles);
  const [isOpen, setIsOpen] = useState(false);
  const open = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setIsOpen(true);
  };
  if (isOpen) return <Text style={[styles.tip, style]}>{text}</Text>;
  return (
    <Text role="button" onPress={open} style={[styles.tipLink, style]}>
      {_("See grammar tip")} {">"}
    </Text>
  );
};

const DefinitionCardStyles = createStyleSheet(({ colors, fonts }) => ({
  card: {
    alignItems: "center",
    padding: { XS: 8, S_0: 16, L_744: 24 },
    gap: { XS: 4, S_0: 10, L_744: 14 },
  },
  characters: {
    color: colors.text,
    fontSize: fonts.size.dxl,
    fontWeight: fonts.weight.semiBold,
    textAlign: "center",
  },
  titleLine: {
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
  },
  title: {
    flexShrink: 1,
    color: colors.text,
    fontSize: fonts.size.xxxxl,
    fontWeight: fonts.weight.semiBold,
  },
  description: { color: colors.text, fontSize: fonts.size.xl, textAlign: "center" },
  info: { color: colors.textSecondary },
  poster: { width: { S_0: 220, L_744: 320, XXL_1024: 400 }, borderRadius: 12 },
  tip: { color: colors.text, fontSize: fonts.size.l, textAlign: "center" },
  tipLink: { paddingVertical: 12, color: colors.primarySupport, fontSize: fonts.size.l },
  hidden: { opacity: 0, pointerEvents: "none" },
}));
