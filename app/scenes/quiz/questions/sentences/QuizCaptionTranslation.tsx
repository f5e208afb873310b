import { useMemo } from "react";
import { Text, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { CaptionType } from "@/database/captions/CaptionType";
import { getSpeechData } from "@/player/speech/getSpeechData";
import { Speaker } from "@/scenes/shared/speaker/Speaker";
import { useFrameRoom } from "../frame/QuestionFrame";

/** What a sentence means, and how it sounds. */
export const QuizCaptionTranslation = ({ caption }: { caption: CaptionType }) => {
  const styles = useStyles(QuizCaptionTranslationStyles);
  const isLow = useFrameRoom() === "least";
  const speech = useMemo(() => getSpeechData(caption), [caption]);
  return (
    <View style={[styles.block, isLow && styles.lowBlock]}>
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
  lowBlock: { flexDirection: "row", justifyContent: "center", paddingVertical: 8 },
  text: { flexShrink: 1, color: colors.text, fontSize: fonts.size.xl, textAlign: "center" },
}));
