import { useMemo, useState } from "react";
import { Text, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import type { ExampleType } from "@/database/definitions/DefinitionType";
import { TitlePreparator } from "@/database/words/TitlePreparator";
import { LanguageFactory } from "@/i18n/LanguageFactory";
import { WordLookupManager } from "@/player/lookup/WordLookupManager";
import { getSpeechData } from "@/player/speech/getSpeechData";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { LookupMultipleDefinitionTooltip } from "@/scenes/shared/lookup/LookupMultipleDefinitionTooltip";
import type { WordLookupTooltipPosition } from "@/scenes/shared/lookup/TooltipWithDefinitions";
import { useAppNavigator } from "@/scenes/shared/navigation/useAppNavigator";
import { SentenceStyles } from "@/scenes/shared/sentence/SentenceStyles";
import type { SentenceDisplayOptions } from "@/scenes/shared/sentence/SentenceWord";
import { SentenceWords } from "@/scenes/shared/sentence/SentenceWords";
import { useSelectedWord } from "@/scenes/shared/sentence/useSelectedWord";
import { Speaker } from "@/scenes/shared/speaker/Speaker";
import { SIDE_MARGIN } from "../frame/columns";
import { Essential } from "../frame/Essential";

interface QuizSentenceProps {
  sentence: ExampleType | CaptionType;
  /** The word that the question is about. */
  definitionId?: number;
  /** Shows a gap instead of the word that the question is about. */
  isHideDefinition?: boolean;
  /** An invisible translation keeps its space, so that nothing moves when it appears. */
  translation?: "visible" | "invisible" | "none";
  /** Decides between transcription and written form, unless `displayOptions` is set. */
  round?: number;
  displayOptions?: SentenceDisplayOptions;
  tooltipPosition?: WordLookupTooltipPosition;
}

function optionsFor({ round, displayOptions }: QuizSentenceProps): SentenceDisplayOptions {
  const isPinyin = new TitlePreparator().isPinyinQuestion(round);
  const options = displayOptions ?? (isPinyin ? { pinyinOnly: true } : { hidePinyin: true });
  if (!LanguageFactory.getHelper().isJapanese()) return options;
  return { ...options, hidePinyin: !SettingsFactory.displaySettings().isUseFurigana() };
}

/** A sentence in a question. Learners can listen to it, and tap its words to look them up. */
export const QuizSentence = (props: QuizSentenceProps) => {
  const { sentence, definitionId, isHideDefinition, tooltipPosition } = props;
  const { translation = "visible" } = props;
  const isInvisible = translation === "invisible";
  const styles = useStyles(QuizSentenceStyles);
  const words = useStyles(SentenceStyles);
  const navigator = useAppNavigator();
  const [lookupManager] = useState(() => new WordLookupManager(navigator));
  const wordTap = useSelectedWord((tap) => lookupManager.onWordPressed(tap));
  const speech = useMemo(() => getSpeechData(sentence), [sentence]);

  return (
    <View style={styles.sentence}>
      <Speaker data={speech} />
      <Essential isSolution style={styles.texts}>
        <View style={words.wordsContainer}>
          <SentenceWords
            words={sentence.words ?? []}
            displayOptions={optionsFor(props)}
            highlightedDefinitionIDs={definitionId ? [definitionId] : undefined}
            blankDefinitionId={isHideDefinition ? definitionId : undefined}
            {...wordTap}
          />
        </View>
        {!!sentence.translation && translation !== "none" && (
          <Text
            aria-hidden={isInvisible}
            style={[words.translation, isInvisible && styles.invisible]}
          >
            {sentence.translation}
          </Text>
        )}
      </Essential>
      <LookupMultipleDefinitionTooltip
        lookupManager={lookupManager}
        tooltipPosition={tooltipPosition}
      />
    </View>
  );
};

const QuizSentenceStyles = createStyleSheet(() => ({
  sentence: {
    flexDirection: "row",
    alignItems: "flex-start",
    paddingVertical: { XS: 4, S_0: 10, L_744: 16 },
    paddingHorizontal: SIDE_MARGIN,
  },
  invisible: { opacity: 0 },
  texts: { flex: 1 },
}));
