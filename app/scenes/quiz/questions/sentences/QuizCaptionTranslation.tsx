import { useMemo } from "react";
import { Text, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import { getSpeechData } from "@/player/speech/getSpeechData";
import { Speaker } from "@/scenes/shared/speaker/Speaker";
import { useIsLandscape } from "../frame/columns";

/** The translation of a sentence, with a button to hear the original. */
export const QuizCaptionTranslation = ({ caption }: { caption: CaptionType }) => {
  const styles = useStyles(QuizCaptionTranslationStyles);
  const speech = useMemo(() => getSpeechData(caption), [caption]);
  return (
    <View style={[styles.block, useIsLandscape() && styles.row]}>
      <Text style={styles.text}>{caption.translation}</Text>
      <Speaker data={speech} />
    </View>
  );
};

const QuizCaptionTranslationStyles = createStyleSheet(({ colors, fonts }) => ({
  block: {
    flexDirection: { XS: "row", S_0: "column" },
    alignItems: "center",
    justifyContent: "center",
    gap: 12,
    paddingVertical: { XS: 0, S_0: 8, L_744: 16 },
  },
  row: {
    flexDirection: "row",
    paddingVertical: { XS: 0, S_0: 4, XXL_1024: 12 },
  },
  text: { flexShrink: 1, color: colors.text, fontSize: fonts.size.xl, textAlign: "center" },
}));
