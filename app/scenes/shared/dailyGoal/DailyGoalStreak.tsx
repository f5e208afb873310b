import { ImageBackground } from "expo-image";
import { type StyleProp, Text, View, type ViewStyle } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";

interface DailyGoalStreakProps {
  /** The number of days in a row on which the goal was reached. */
  streak: number;
  /** A streak freeze is active: missing the goal won't end the streak. */
  isFrozen?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const DailyGoalStreak = ({ streak, isFrozen = false, style }: DailyGoalStreakProps) => {
  const styles = useStyles(DailyGoalStreakStyles);
  const days = <Text style={styles.days}>{streak}</Text>;
  return (
    <View style={[styles.row, style]}>
      {isFrozen ? (
        <ImageBackground
          source={IMAGE_ASSETS.ICO_ICE}
          contentFit="contain"
          accessibilityLabel={_("Streak Freeze")}
          style={styles.ice}
        >
          {days}
        </ImageBackground>
      ) : (
        <View style={styles.label}>{days}</View>
      )}
      <Text style={styles.title}>{_("Day Streak")}</Text>
    </View>
  );
};

const DailyGoalStreakStyles = createStyleSheet(({ colors, fonts }) => ({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  label: {
    minWidth: { S_0: 40, L_744: 54, XXL_1024: 68 },
    paddingHorizontal: { S_0: 10, L_744: 14 },
    paddingVertical: { S_0: 5, L_744: 7 },
    borderRadius: { S_0: 10, L_744: 14 },
    alignItems: "center",
    backgroundColor: colors.success,
  },
  ice: {
    width: { S_0: 56, L_744: 76, XXL_1024: 92 },
    aspectRatio: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  days: { color: "#fff", fontSize: fonts.size.xxl, fontWeight: fonts.weight.bold },
  title: {
    marginLeft: { S_0: 10, L_744: 14 },
    color: colors.text,
    fontSize: fonts.size.xl,
    fontWeight: fonts.weight.semiBold,
  },
}));
