import { Pressable } from "react-native";
import { FittedText } from "@/core/ui/text/FittedText";
import { inLearntLanguage } from "@/core/ui/text/inLearntLanguage";
import { createStyleSheet, useStyles } from "@/core/ui/theme";

/** A block without a look has neutral colors. */
export type WordBlockLook = "given" | "selected" | "right" | "wrong";

export interface WordBlockProps {
  title: string;
  look?: WordBlockLook;
  /** Tells screen readers that the word is in the answer. */
  isPlaced?: boolean;
  /** For Chinese characters and the like, which are shown larger than letters. */
  isBigger?: boolean;
  /** If it isn't set, the block only shows the word, and isn't a button. */
  onPress?: () => void;
}

export const WordBlock = ({ title, look, isPlaced, isBigger, onPress }: WordBlockProps) => {
  const styles = useStyles(WordBlockStyles);
  return (
    <Pressable
      {...inLearntLanguage()}
      role={onPress && "button"}
      aria-label={onPress && title}
      aria-pressed={onPress && isPlaced}
      disabled={!onPress}
      hitSlop={4}
      onPress={onPress}
      style={[styles.block, look && styles[look]]}
    >
      <FittedText
        text={title}
        style={[
          styles.title,
          isBigger && styles.biggerTitle,
          look && look !== "given" && styles.titleOnColor,
        ]}
      />
    </Pressable>
  );
};

export const WORD_BLOCK_HEIGHT = { XS: 34, S_0: 40, L_744: 56, XXL_1024: 64 };

const WordBlockStyles = createStyleSheet(({ colors, fonts }) => ({
  block: {
    maxWidth: "100%",
    height: WORD_BLOCK_HEIGHT,
    justifyContent: "center",
    paddingHorizontal: { XS: 8, S_0: 12, L_744: 16, XXL_1024: 20 },
    borderRadius: 8,
    borderWidth: 1,
    borderColor: colors.gray45,
    backgroundColor: colors.background,
  },
  given: { paddingHorizontal: 0, borderColor: "transparent", backgroundColor: "transparent" },
  selected: { borderColor: colors.primary, backgroundColor: colors.primary },
  right: { borderColor: colors.success, backgroundColor: colors.success },
  wrong: { borderColor: colors.error, backgroundColor: colors.error },
  title: { color: colors.text, fontSize: fonts.size.xl, userSelect: "none" },
  biggerTitle: { fontSize: { XS: 20, ...fonts.size.ds } },
  titleOnColor: { color: "#fff" },
}));
