/*
 * Lists languages to pick from, shortened at first so that a long list doesn't fill the popover. A
 * "More" row stands in for the rest and, once pressed, gives way to the full list. The choice
 * itself goes to the parent through onItemPress.
 */
import { useState } from "react";
import { ScrollView, View } from "react-native";
import { QVSvgChevron } from "@/core/ui/icons/QVSvgChevron";
import { QVSvgDots } from "@/core/ui/icons/QVSvgDots";
import { useStyles } from "@/core/ui/theme";
import { _ } from "@/i18n/_";
import type { Language } from "@/i18n/Language";
import { FlagIcon } from "@/scenes/shared/icons/FlagIcon";
import { LanguagesListStyles } from "./LanguagesListStyles";
import { ListItem } from "./ListItem";

interface LanguageListAvailableNewProps {
  list: readonly Language[];
  onItemPress: (language: Language) => void;
}

const SHOWN_AT_FIRST = 7;

/** The languages that the learner can add. */
export const LanguageListAvailableNew = (props: LanguageListAvailableNewProps) => {
  const styles = useStyles(LanguagesListStyles);
  // Computed only at mount: seven languages or fewer are shown in full, while eight give seven
  // rows and "More". If the list grows later, this state doesn't change by itself. Nothing sets it
  // back to false, so an expanded list stays expanded until the component unmounts.
  const [isAllShown, setIsAllShown] = useState(props.list.length <= SHOWN_AT_FIRST);
  // The order of the list matters, since the languages at its end are the ones hidden at first.
  const list = isAllShown ? props.list : props.list.slice(0, SHOWN_AT_FIRST);

  return (
    <ScrollView alwaysBounceVertical={false} style={styles.list}>
      {list.map((language, index) => (
        <ListItem
          key={language.code}
          icon={<FlagIcon code={language.active} style={styles.flag} />}
          title={language.name}
          accessory={<QVSvgChevron direction="right" style={styles.chevron} />}
          isLastInList={isAllShown && index === list.length - 1}
          onPress={() => props.onItemPress(language)}
        />
      ))}
      {!isAllShown && (
        <ListItem
          icon={
            <View style={styles.iconBox}>
              <QVSvgDots style={styles.icon} />
            </View>
          }
          title={_("More")}
          isLastInList
          onPress={() => setIsAllShown(true)}
        />
      )}
    </ScrollView>
  );
};
