import { Pressable, type StyleProp, View, type ViewStyle } from "react-native";
import { QVSvgStar } from "@/core/ui/icons/QVSvgStar";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

interface RatingsProps {
  count?: number;
  current: number;
  onRated: (stars: number) => void;
  style?: StyleProp<ViewStyle>;
}

const PRESS_DELAY = 100;

/** Stars to press. A rating can be changed, but not removed. */
export const Ratings = ({ count = 5, current, onRated, style }: RatingsProps) => {
  const styles = useStyles(RatingsStyles);
  const { colors } = useTheme();

  return (
    <View role="radiogroup" aria-label={_("Rate")} style={[styles.stars, style]}>
      {Array.from({ length: count }, (_star, index) => index + 1).map((stars) => (
        <Pressable
          key={stars}
          role="radio"
          aria-checked={stars === current}
          aria-label={_("{0} of 5 stars", stars)}
          unstable_pressDelay={PRESS_DELAY}
          onPress={() => onRated(stars)}
          style={styles.star}
        >
          <QVSvgStar
            color={stars <= current ? colors.warning : colors.gray45Support}
            isFilled={stars <= current}
            style={styles.icon}
          />
        </Pressable>
      ))}
    </View>
  );
};

const RatingsStyles = createStyleSheet(() => ({
  stars: { flexDirection: "row" },
  star: { width: 48, height: 48, alignItems: "center", justifyContent: "center" },
  icon: { width: 34 },
}));
