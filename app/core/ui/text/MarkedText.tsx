import { type StyleProp, Text, type TextStyle } from "react-native";
import { createStyleSheet, useStyles } from "../theme";
import { linkTo } from "./linkTo";
import { splitByPhrases } from "./splitByPhrases";

interface MarkedTextProps {
  text: string;
  /** Phrases to mark, written exactly as in the text. */
  phrases: readonly string[];
  style?: StyleProp<TextStyle>;
  phraseStyle?: StyleProp<TextStyle>;
  /** Turns the phrases into links. */
  onPhrasePress?: (phrase: string) => void;
}

const MarkedTextStyles = createStyleSheet(({ colors }) => ({
  text: { color: colors.text },
  phrase: { color: colors.primary },
}));

export const MarkedText = (props: MarkedTextProps) => {
  const { text, phrases, style, phraseStyle, onPhrasePress } = props;
  const styles = useStyles(MarkedTextStyles);

  return (
    <Text style={[styles.text, style]}>
      {splitByPhrases(text, phrases).map(({ start, part, isPhrase }) =>
        isPhrase ? (
          <Text
            key={start}
            style={[styles.phrase, phraseStyle]}
            {...(onPhrasePress && linkTo(() => onPhrasePress(part)))}
          >
            {part}
          </Text>
        ) : (
          part
        ),
      )}
    </Text>
  );
};
