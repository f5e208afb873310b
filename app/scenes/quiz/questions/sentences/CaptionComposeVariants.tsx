import { Pressable, View } from "react-native";
import { FittedText } from "@/core/ui/text/FittedText";
import { inLearntLanguage } from "@/core/ui/text/inLearntLanguage";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import type { AnswerVariantType } from "@/quiz/variants/AnswerVariants";
import { SIDE_MARGIN } from "../frame/columns";

interface CaptionComposeVariantsProps {
  variants: readonly AnswerVariantType[];
  /** The word that is already in the sentence. */
  placed?: AnswerVariantType;
  isBigger: boolean;
  onPress: (variant: AnswerVariantType) => void;
}

/** The words to choose from for one place in a sentence. */
export const CaptionComposeVariants = (props: CaptionComposeVariantsProps) => {
  const { variants, placed, isBigger, onPress } = props;
  const styles = useStyles(CaptionComposeVariantsStyles);
  return (
    <View {...inLearntLanguage()} style={styles.list}>
      {variants.map((variant) => {
        const isPlaced = variant === placed;
        return (
          <Pressable
            key={`${variant.id}-${variant.title}`}
            role="button"
            aria-label={variant.title}
            disabled={isPlaced}
            onPress={() => onPress(variant)}
            style={[styles.variant, isPlaced && styles.placed]}
          >
            {!isPlaced && (
              <FittedText text={variant.title} style={[styles.title, isBigger && styles.bigger]} />
            )}
          </Pressable>
        );
      })}
    </View>
  );
};

const CaptionComposeVariantsStyles = createStyleSheet(({ colors, fonts }) => ({
  list: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: 10,
    marginTop: { S_0: 14, L_744: 24 },
    marginHorizontal: SIDE_MARGIN,
  },
  variant: {
    flexGrow: 1,
    flexBasis: "45%",
    height: { S_0: 50, L_744: 60, XXL_1024: 76 },
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 12,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: colors.gray45,
  },
  placed: { borderColor: "transparent", backgroundColor: colors.darkGray },
  title: { color: colors.text, fontSize: fonts.size.xl },
  bigger: { fontSize: fonts.size.ds },
}));
