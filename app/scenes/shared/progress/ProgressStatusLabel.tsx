import { type StyleProp, Text, View, type ViewStyle } from "react-native";
import { EntityProgressStatus } from "@/core/shared/EntityProgressStatus";
import { QVSvgStarBadge } from "@/core/ui/icons/QVSvgStarBadge";
import { createStyleSheet, useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { uiText } from "@/i18n/uiText";

interface ProgressStatusLabelProps {
  status: EntityProgressStatus;
  style?: StyleProp<ViewStyle>;
}

const LABELS = {
  [EntityProgressStatus.LEARNED]: { text: uiText("Completed"), color: "success" },
  [EntityProgressStatus.NEED_REVIEW]: { text: uiText("Ready for Review"), color: "warning" },
  [EntityProgressStatus.LEARNING]: undefined,
} as const;

export const ProgressStatusLabel = ({ status, style }: ProgressStatusLabelProps) => {
  const styles = useStyles(LabelStyles);
  const label = LABELS[status];
  if (!label) return null;

  return (
    <View style={[styles.label, style]}>
      <QVSvgStarBadge style={[styles.badge, styles[label.color]]} />
      <Text style={styles.text}>{_(label.text)}</Text>
    </View>
  );
};

const LabelStyles = createStyleSheet(({ colors, fonts }) => ({
  label: { flexDirection: "row", alignItems: "center", gap: 6 },
  badge: { width: { S_0: 22, L_744: 26, XXL_1024: 30 } },
  success: { color: colors.success },
  warning: { color: colors.warning },
  text: {
    flexShrink: 1,
    color: colors.textSecondary,
    fontSize: { S_0: 12, L_744: 16, XXL_1024: 18 },
    fontWeight: fonts.weight.medium,
  },
}));
