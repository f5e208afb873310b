import { Text, type TextProps } from "react-native";
import { splitByPhrases } from "@/core/ui/text/splitByPhrases";
import { useTheme } from "@/core/ui/theme";

interface TermTextProps extends Omit<TextProps, "children"> {
  text: string;
  /** What the learner searched for. */
  term?: string;
}

/** Highlights the search term in a text. Upper and lower case make no difference. */
export const TermText = ({ text, term, ...props }: TermTextProps) => (
  <Text {...props}>{term ? <MarkedParts text={text} term={term} /> : text}</Text>
);

const MarkedParts = ({ text, term }: { text: string; term: string }) => {
  const { primary } = useTheme().colors;
  return splitByPhrases(text.toLowerCase(), [term.toLowerCase()]).map(
    ({ start, part: { length }, isPhrase }) => {
      const part = text.slice(start, start + length);
      if (!isPhrase) return part;
      return (
        <Text key={start} style={{ color: primary }}>
          {part}
        </Text>
      );
    },
  );
};
