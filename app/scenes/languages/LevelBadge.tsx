/*
 * Shows a level as a rounded, outlined button, highlighted and with an arrow for the current
 * language. The level's title is looked up and translated once, then used both as the visible text
 * and in the label for screen readers.
 */
import { TouchableOpacity, View } from "react-native";
import { DifficultyLevelManager } from "@/auth/DifficultyLevelManager";
import { QVSvgArrow } from "@/core/ui/icons/QVSvgArrow";
import { FittedText } from "@/core/ui/text/FittedText";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import { LanguagesListStyles } from "./LanguagesListStyles";

interface LevelBadgeProps {
  level: number;
  isCurrent: boolean;
  onPress: () => void;
}

export const LevelBadge = ({ level, isCurrent, onPress }: LevelBadgeProps) => {
  const styles = useStyles(LanguagesListStyles);
  const title = _(DifficultyLevelManager.getLevelTitle(level));
  // The touchable is at least 48 high while the outline inside starts at 34, so presses just above
  // or below the outline count too.
  return (
    <TouchableOpacity
      role="button"
      aria-label={_("Level: {0}", title)}
      onPress={onPress}
      style={styles.level}
    >
      <View style={[styles.levelBadge, isCurrent && styles.levelBadgeCurrent]}>
        <FittedText text={title} style={styles.levelTitle} />
        {isCurrent && <QVSvgArrow direction="right" isThick style={styles.levelArrow} />}
      </View>
    </TouchableOpacity>
  );
};
