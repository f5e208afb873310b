import type { StyleProp } from "react-native";
import type { EntityProgressManager } from "@/catalogue/progress/EntityProgressManager";
import type { IconStyle } from "@/core/ui/icons/IconFrame";
import { QVSvgStarBadge, QVSvgStarBadgeCorners } from "@/core/ui/icons/QVSvgStarBadge";
import { createStyleSheet, useStyles, useTheme } from "@/core/ui/theme";
import { progressColor } from "./progressColor";

interface EntityProgressBadgeProps {
  progress: EntityProgressManager;
  /** Size and position. By default, the badge overlaps the upper right corner of its parent. */
  style?: StyleProp<IconStyle>;
}

/** Marks an item that the learner has learned, or has to review. */
export const EntityProgressBadge = ({ progress, style }: EntityProgressBadgeProps) => {
  const styles = useStyles(BadgeStyles);
  const theme = useTheme();
  if (!progress.isProgressAllowed() || progress.isLearning()) return null;

  return (
    <QVSvgStarBadge
      corners={QVSvgStarBadgeCorners.TEN}
      color={progressColor(progress, theme)}
      style={style ?? styles.badge}
    />
  );
};

const BadgeStyles = createStyleSheet(() => ({
  badge: {
    position: "absolute",
    top: { S_0: -16, L_744: -18, XXL_1024: -7 },
    right: { S_0: -16, L_744: -8, XXL_1024: -20 },
    width: { S_0: 32, L_744: 36, XXL_1024: 40 },
  },
}));
