import { ScrollView, View } from "react-native";
import { RBIconType, RoundedButton } from "@/core/ui/buttons/RoundedButton";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import type { UserLanguageType } from "@/languages/UserLanguageType";
import { FlagIcon } from "@/scenes/shared/icons/FlagIcon";
import { LanguagesListStyles } from "./LanguagesListStyles";
import { LevelBadge } from "./LevelBadge";
import { ListItem } from "./ListItem";

export interface UserLanguageRow extends UserLanguageType {
  isCurrent?: boolean;
}

interface LanguageListCurrentProps {
  list: readonly UserLanguageRow[];
  isShowButton?: boolean;
  onAddPress: () => void;
  onItemPress: (code: string, level: number) => void;
  onItemLevelPress: (code: string, level: number) => void;
}

/** What the learner learns. */
export const LanguageListCurrent = (props: LanguageListCurrentProps) => {
  const { list, isShowButton = true, onAddPress, onItemPress, onItemLevelPress } = props;
  const styles = useStyles(LanguagesListStyles);

  return (
    <View style={styles.page}>
      <ScrollView alwaysBounceVertical={false} style={styles.list}>
        {list.map(({ activeCode, code, level, title, isCurrent = false }, index) => (
          <ListItem
            key={code}
            icon={<FlagIcon code={activeCode} style={styles.flag} />}
            title={title}
            subtitle={isCurrent ? _("Current") : undefined}
            button={
              <LevelBadge
                level={level}
                isCurrent={isCurrent}
                onPress={() => onItemLevelPress(code, level)}
              />
            }
            isLastInList={index === list.length - 1}
            onPress={() => onItemPress(code, level)}
          />
        ))}
      </ScrollView>
      {isShowButton && (
        <View style={styles.footer}>
          <RoundedButton
            outlined
            icon={RBIconType.PLUS}
            title={_("Add Language")}
            onPress={onAddPress}
          />
        </View>
      )}
    </View>
  );
};
