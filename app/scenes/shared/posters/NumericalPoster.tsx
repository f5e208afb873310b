/*
 * Draws a number in the middle of a 4:3 area in the primary color, so that a list without a
 * picture still fills the place of a poster.
 */
import { type StyleProp, View, type ViewStyle } from "react-native";
import { EmbedResponsive, EmbedResponsiveStyles } from "@/core/ui/pictures/EmbedResponsive";
import { FittedText } from "@/core/ui/text/FittedText";
import { createStyleSheet, useStyles } from "@/core/ui/theme";

interface NumericalPosterProps {
  count: number;
  style?: StyleProp<ViewStyle>;
}

/** Shows the size of a word list instead of a picture. */
export const NumericalPoster = ({ count, style }: NumericalPosterProps) => {
  const styles = useStyles(NumericalPosterStyles);
  // `style` comes after `styles.ground`, so a caller can override the background. The count
  // becomes a string first, and an empty list shows "0".
  return (
    <EmbedResponsive
      variant={EmbedResponsiveStyles.SIZE_4_3}
      variantStyleWrapper={[styles.ground, style]}
    >
      <View style={styles.center}>
        <FittedText text={String(count)} style={styles.count} />
      </View>
    </EmbedResponsive>
  );
};

const NumericalPosterStyles = createStyleSheet(({ colors, fonts }) => ({
  ground: { backgroundColor: colors.primary },
  center: { flex: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: 12 },
  count: { color: "#fff", fontSize: fonts.size.dxl, fontWeight: fonts.weight.light },
}));
