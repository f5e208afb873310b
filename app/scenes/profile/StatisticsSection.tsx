import { Image } from "expo-image";
import { View } from "react-native";
import { IMAGE_ASSETS } from "@/assets/IMAGE_ASSETS";
import type { ProfileStatistic } from "@/core/stores/DailyGoalStore";
import { FittedText } from "@/core/ui/text/FittedText";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { LanguageFactory } from "@/i18n/LanguageFactory";

const asText = (number: number) => number.toLocaleString("en-US");

export const StatisticsSection = ({ statistic }: { statistic: ProfileStatistic }) => {
  const styles = useStyles(StatisticsStyles);
  const isWithCaptions = LanguageFactory.getHelper().isHasSentenceTranslations();
  return (
    <View style={styles.row}>
      <View style={styles.learned}>
        <Learned title={_("Words Learned")} count={statistic.wordsLearned} />
        {/* Hidden instead of removed, so that the points next to it don't move. */}
        <View aria-hidden={!isWithCaptions} style={!isWithCaptions && styles.invisible}>
          <Learned title={_("Captions Learned")} count={statistic.captionsLearned} />
        </View>
      </View>
      <View style={styles.points}>
        <Image source={IMAGE_ASSETS.ICO_COINS} aria-hidden style={styles.coins} />
        <View style={styles.total}>
          <FittedText text={_("Points")} style={styles.title} />
          <FittedText text={asText(statistic.points)} style={styles.number} />
        </View>
      </View>
    </View>
  );
};

const Learned = ({ title, count }: { title: string; count: number }) => {
  const styles = useStyles(StatisticsStyles);
  return (
    <View style={styles.line}>
      <View style={styles.lineTitle}>
        <FittedText text={title} style={styles.title} />
      </View>
      <FittedText text={asText(count)} style={styles.number} />
    </View>
  );
};

const StatisticsStyles = createStyleSheet(({ colors, fonts }) => ({
  row: { flexDirection: "row", alignItems: "center", gap: { S_0: 16, L_744: 32 } },
  learned: { flex: 3, gap: { S_0: 10, L_744: 14 } },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  lineTitle: { flex: 1 },
  invisible: { opacity: 0 },
  points: { flex: 2, flexDirection: "row", alignItems: "center", justifyContent: "flex-end" },
  coins: { width: { S_0: 40, L_744: 56, XXL_1024: 68 }, aspectRatio: 1 },
  total: { flexShrink: 1, marginLeft: { S_0: 8, L_744: 12 } },
  title: { color: colors.textSecondary, fontSize: fonts.size.m },
  number: { color: colors.text, fontSize: fonts.size.xl, fontWeight: fonts.weight.bold },
}));
