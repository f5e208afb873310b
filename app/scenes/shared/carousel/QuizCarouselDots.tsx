import { type StyleProp, View, type ViewStyle } from "react-native";
import { createStyleSheet, useStyles } from "@/core/ui/theme";

interface QuizCarouselDotsProps {
  count: number;
  index: number;
  /** Makes the dots invisible, but keeps their space. */
  isHidden?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A row of dots that shows which of several sentences is visible. */
export const QuizCarouselDots = ({ count, index, isHidden, style }: QuizCarouselDotsProps) => {
  const styles = useStyles(QuizCarouselDotsStyles);
  return (
    <View aria-hidden style={[styles.dots, isHidden && styles.hidden, style]}>
      {Array.from({ length: count }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: dots only differ in their index
        <View key={place} style={[styles.dot, place === index && styles.current]} />
      ))}
    </View>
  );
};

const DOT_SIZE = { S_0: 11, L_744: 13, XXL_1024: 18 };

const QuizCarouselDotsStyles = createStyleSheet(({ colors }) => ({
  dots: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    gap: { S_0: 7, XXL_1024: 8 },
    marginTop: { XS: 2, S_0: 10, L_744: 13, XXL_1024: 18 },
  },
  hidden: { opacity: 0 },
  dot: {
    width: DOT_SIZE,
    aspectRatio: 1,
    borderRadius: 9,
    backgroundColor: colors.darkGray,
  },
  current: { backgroundColor: colors.primary },
}));
