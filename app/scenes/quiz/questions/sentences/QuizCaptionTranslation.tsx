import { useMemo } from "react";
import { Text, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import { getSpeechData } from "@/player/speech/getSpeechData";
import { Speaker } from "@/scenes/shared/speaker/Speaker";

/** What a sentence means, and how it sounds. */
export const QuizCaptionTranslation = ({ caption }: { caption: CaptionType }) => {
  const styles = useStyles(QuizCaptionTranslationStyles);
  const speech = useMemo(() => getSpeechData(caption), [caption]);
  return (
    <View style={styles.block}>
      <Text style={styles.text}>{caption.translation}</Text>
      <Speaker data={speech} />
    </View>
  );
};

const QuizCaptionTranslationStyles = createStyleSheet(({ colors, fonts }) => ({
  block: {
    alignItems: "center",
    gap: 12,
    paddingVertical: { S_0: 8, L_744: 16 },
    paddingHorizontal: { S_0: 16, L_744: 40 },
  },
  text: { color: colors.text, fontSize: fonts.size.xl, textAlign: "center" },
}));
