import { Text, View } from "react-native";
import { QVSvgStar } from "@/core/ui/icons/QVSvgStar";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

const STARS = [0, 1, 2, 3, 4];

/** Five stars, of which `rating` are filled. Rounds up to whole stars: 3.2 fills four. */
export const RatingStars = ({ rating = 0 }: { rating?: number }) => {
  const styles = useStyles(RatingStyles);
  return STARS.map((star) => <QVSvgStar key={star} isFilled={rating > star} style={styles.star} />);
};

interface RatingItemProps {
  average?: number;
  count?: number;
}

export const RatingItem = ({ average, count = 0 }: RatingItemProps) => {
  const styles = useStyles(RatingStyles);
  if (!average) return null;
  return (
    <View
      collapsable={false}
      role="img"
      aria-label={_("{0} of 5 stars", average.toFixed(1))}
      style={styles.rating}
    >
      <RatingStars rating={average} />
      <Text style={styles.count}>{count}</Text>
    </View>
  );
};

const RatingStyles = createStyleSheet(({ colors, fonts }) => ({
  rating: { flexDirection: "row", alignItems: "center" },
  star: { width: { S_0: 13, L_744: 15, XXL_1024: 19 }, color: colors.warning },
  count: { marginLeft: 7, color: colors.textSecondary, fontSize: fonts.size.s },
}));
