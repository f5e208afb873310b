import { Text, type TextProps } from "react-native";
import { splitByPhrases } from "@/core/ui/text/splitByPhrases";
import { useTheme } from "@/core/ui/theme";

interface TermTextProps extends Omit<TextProps, "children"> {
  text: string;
  /** What the learner searched for. */
  term?: string;
}

/** Marks what was searched, in capitals or not. */
export const TermText = ({ text, term = "", ...props }: TermTextProps) => {
  const { primary } = useTheme().colors;
  return (
    <Text {...props}>
      {splitByPhrases(text.toLowerCase(), [term.toLowerCase()]).map(
        ({ start, part: { length }, isPhrase }) => {
          const part = text.slice(start, start + length);
          if (!isPhrase) return part;
          return (
            <Text key={start} style={{ color: primary }}>
              {part}
            </Text>
          );
        },
      )}
    </Text>
  );
};
