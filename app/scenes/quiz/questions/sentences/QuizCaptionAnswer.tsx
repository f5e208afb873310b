import { Text, View } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { useIsLandscape } from "../frame/columns";
import { WordBlock } from "./WordBlock";

interface QuizCaptionAnswerProps {
  titles: readonly string[];
  isBigger: boolean;
}

/** Shows the right sentence. */
export const QuizCaptionAnswer = ({ titles, isBigger }: QuizCaptionAnswerProps) => {
  const styles = useStyles(QuizCaptionAnswerStyles);
  return (
    <View style={[styles.block, useIsLandscape() && styles.half]}>
      <Text style={styles.label}>{_("Correct answer:")}</Text>
      <View style={styles.words}>
        {titles.map((title, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a word may occur twice
          <WordBlock key={index} title={title} look="right" isBigger={isBigger} />
        ))}
      </View>
    </View>
  );
};

const QuizCaptionAnswerStyles = createStyleSheet(({ colors, fonts }) => ({
  block: { paddingVertical: { S_0: 16, L_744: 24 } },
  half: { paddingVertical: 0 },
  label: { marginBottom: 10, color: colors.text, fontSize: fonts.size.l },
  words: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
}));
