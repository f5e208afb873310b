import { Text, View } from "react-native";
import { DefaultMessages } from "@/api/errors/DefaultMessages";
import { LARGEST_TEXT_SCALE } from "@/core/ui/text/largestTextScale";
import { createStyleSheet, useBreakpointValue, useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import type { RecognitionButtonStateType } from "@/quiz/answers/speaking/RecognitionButtonStateType";
import { ReplayButton } from "./ReplayButton";
import { SPEAKING_LOOKS } from "./speakingLooks";

interface ResultPartProps {
  type: RecognitionButtonStateType;
  /** The recognized text, or the expected text after a right answer. */
  text: string;
  /** Null until it has been saved, undefined if the device can't record. */
  recording: string | null | undefined;
}

/** Shows what was recognized, and whether it was right. */
export const ResultPart = ({ type, text, recording }: ResultPartProps) => {
  const styles = useStyles(ResultPartStyles);
  const { colors } = useTheme();
  const largestScale = useBreakpointValue({ XS: LARGEST_TEXT_SCALE, S_0: undefined });
  const { result } = SPEAKING_LOOKS[type];
  if (!result) return null;
  // Removes the full stop, because one is added after the quote.
  const quote = `“${text.replace(/([^.])[.。]$/, "$1")}”`;
  const accent = result.isQuoting ? quote : result.accent && _(result.accent);
  return (
    <View collapsable={false} aria-live="polite" style={styles.result}>
      <Text
        maxFontSizeMultiplier={largestScale}
        style={[styles.text, { color: colors[result.color] }]}
      >
        {result.title && `${_(result.title)} `}
        {accent && <Text style={styles.accent}>{accent}</Text>}
        {accent && ". "}
        {result.description ? _(result.description) : DefaultMessages.contactUs()}
      </Text>
      {result.isQuoting && recording !== undefined && <ReplayButton recording={recording} />}
    </View>
  );
};

const ResultPartStyles = createStyleSheet(({ fonts }) => ({
  result: { paddingBottom: { S_0: 8, L_744: 12 } },
  text: { fontSize: fonts.size.l, textAlign: "center" },
  accent: { fontWeight: fonts.weight.bold },
}));
