/*
 * Renders one caption of a dialogue as a row: speech buttons, tappable words and, for some
 * captions, a fluency bar. Whether the bar appears depends on both the quiz settings and the
 * caption itself.
 */
import { memo } from "react";
import { View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import { SettingsFactory } from "@/preferences/SettingsFactory";
import { QuizPlayableObjectChecker } from "@/quiz/plan/QuizPlayableObjectChecker";
import { SpokenSentence } from "@/scenes/shared/sentence/SpokenSentence";
import type { OnWordPress } from "@/scenes/shared/sentence/useSelectedWord";
import { FluencyBar } from "./FluencyBar";

interface DialogueItemProps {
  caption: CaptionType;
  highlightedDefinitionIDs: readonly number[];
  onWordPress: OnWordPress;
}

/**
 * The setting is checked first, so no checker is created while caption questions are turned off.
 * It is read during rendering without a subscription here.
 */
const isAsked = (caption: CaptionType) =>
  SettingsFactory.quizSettings().getSettings().isCaptionQuestionsAllowed &&
  new QuizPlayableObjectChecker(caption).isPlayable();

/** A caption in a list. It has a progress bar if quizzes can ask for it. */
export const DialogueItem = memo((props: DialogueItemProps) => {
  // Because of `memo`, the row renders again only if one of these props changes identity. Lists
  // should therefore pass the same ID array and handler as long as nothing has changed.
  const { caption, highlightedDefinitionIDs, onWordPress } = props;
  const styles = useStyles(DialogueItemStyles);
  return (
    <View style={styles.row}>
      <SpokenSentence
        sentence={caption}
        highlightedDefinitionIDs={highlightedDefinitionIDs}
        isUnderlineFeatured
        onWordPress={onWordPress}
      />
      {isAsked(caption) && <FluencyBar of={`caption-${caption.id}`} style={styles.progress} />}
    </View>
  );
});

/**
 * `SpokenSentence` needs the row direction. Its text takes the width that is left beside the
 * buttons and the bar.
 */
const DialogueItemStyles = createStyleSheet(({ colors }) => ({
  row: {
    flexDirection: "row",
    paddingVertical: 16,
    paddingHorizontal: { S_0: 20, L_744: 24, XXL_1024: 28 },
    borderBottomWidth: 1,
    borderBottomColor: colors.barLine,
  },
  progress: {
    width: { S_0: 40, L_744: 70, XXL_1024: 90 },
    marginTop: { S_0: 10, XXL_1024: 15 },
    marginLeft: 20,
  },
}));
