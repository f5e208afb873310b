/*
 * Renders the learner's languages as a scrolling list with an add button that stays below it. Rows
 * come in through `list` and presses go back out through the callbacks, so nothing is stored here
 * and the parent decides what a press means. A row holds two separate targets, the row itself and
 * the level badge at its end, and both report the same `row` object.
 */
import { ScrollView, View } from "react-native";
import { DifficultyLevelManager } from "@/auth/DifficultyLevelManager";
import { RBIconType, RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { Touchable } from "@/core/ui/buttons/Touchable";
import { QVSvgArrow } from "@/core/ui/icons/QVSvgArrow";
import { FittedText } from "@/core/ui/text/FittedText";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import type { UserLanguageRow } from "@/languages/LanguageListController";
import { FlagIcon } from "@/scenes/shared/icons/FlagIcon";
import { LanguagesListStyles } from "./LanguagesListStyles";
import { ListItem } from "./ListItem";

interface LanguageListCurrentProps {
  list: readonly UserLanguageRow[];
  onAddPress: () => void;
  /**
   * `LanguagesList` answers this with the level choice if the row is the current language, and
   * with a switch of language otherwise.
   */
  onItemPress: (row: UserLanguageRow) => void;
  onItemLevelPress: (row: UserLanguageRow) => void;
}

/** The learner's languages, with their levels. */
export const LanguageListCurrent = (props: LanguageListCurrentProps) => {
  const { list, onAddPress, onItemPress, onItemLevelPress } = props;
  const styles = useStyles(LanguagesListStyles);

  // The badge's `onPress` stands after the spread, so a field of that name in `row` can't replace
  // it. The divider is left out below the last row: with 3 rows, `index` 2 equals `list.length -
  // 1`.
  return (
    <View style={styles.page}>
      <ScrollView alwaysBounceVertical={false} style={styles.list}>
        {list.map((row, index) => (
          <ListItem
            key={row.code}
            icon={<FlagIcon code={row.activeCode} style={styles.flag} />}
            title={row.title}
            subtitle={row.isCurrent ? _("Current") : undefined}
            button={<LevelBadge {...row} onPress={() => onItemLevelPress(row)} />}
            isLastInList={index === list.length - 1}
            onPress={() => onItemPress(row)}
          />
        ))}
      </ScrollView>
      <View style={styles.footer}>
        <RoundedButton
          outlined
          icon={RBIconType.PLUS}
          title={_("Add Language")}
          onPress={onAddPress}
          style={styles.button}
        />
      </View>
    </View>
  );
};

interface LevelBadgeProps {
  level: number;
  /**
   * Without it, the badge gets neither the highlighted border nor the arrow.
   */
  isCurrent?: boolean;
  onPress: () => void;
}

const LevelBadge = ({ level, isCurrent, onPress }: LevelBadgeProps) => {
  const styles = useStyles(LanguagesListStyles);
  const title = _(DifficultyLevelManager.getLevelTitle(level));
  return (
    <Touchable
      role="button"
      aria-label={_("Level: {0}", title)}
      onPress={onPress}
      style={styles.level}
    >
      <View style={[styles.levelBadge, isCurrent && styles.levelBadgeCurrent]}>
        <FittedText text={title} style={styles.levelTitle} />
        {isCurrent && <QVSvgArrow direction="right" isThick style={styles.levelArrow} />}
      </View>
    </Touchable>
  );
};
